// Notes which methods of a program run, each once, in the order of their first use. It is loaded into the program, puts a
// breakpoint on each method that the file USED_CODE_ALL lists, and at its end writes those that were hit to USED_CODE.
#define _GNU_SOURCE
#include <link.h>
#include <signal.h>
#include <stdint.h>
#include <stdio.h>
#include <stdlib.h>
#include <sys/mman.h>
#include <ucontext.h>
#include <unistd.h>

enum { MOST = 1 << 20, BREAKPOINT = 0xCC, PAGE = 4096 };

static unsigned methods[MOST], used[MOST];
static uint8_t first_bytes[MOST];
static int count, hits;
static uint8_t *program;

static int compare(const void *a, const void *b) { return *(unsigned *)a < *(unsigned *)b ? -1 : *(unsigned *)a > *(unsigned *)b; }

// two threads may come here at once, and then both go on
static void hit(int signal, siginfo_t *info, void *context) {
  greg_t *next = &((ucontext_t *)context)->uc_mcontext.gregs[REG_RIP];
  uint8_t *at = (uint8_t *)*next - 1;
  unsigned offset = at - program;
  unsigned *method = bsearch(&offset, methods, count, sizeof *methods, compare);
  if (!method) abort();
  if (__atomic_exchange_n(at, first_bytes[method - methods], __ATOMIC_SEQ_CST) == BREAKPOINT) used[__atomic_fetch_add(&hits, 1, __ATOMIC_SEQ_CST)] = offset;
  *next = (greg_t)at;
}

static int find_program(struct dl_phdr_info *first, size_t size, void *data) {
  program = (uint8_t *)first->dlpi_addr;
  return 1;
}

static void write_used(void) {
  FILE *file = fopen(getenv("USED_CODE"), "w");
  for (int i = 0; i < hits; i++) fprintf(file, "%x\n", used[i]);
  fclose(file);
}

__attribute__((constructor)) static void begin(void) {
  // what the program starts must not be traced too
  unsetenv("LD_PRELOAD");
  FILE *all = fopen(getenv("USED_CODE_ALL"), "r");
  while (count < MOST && fscanf(all, "%x", &methods[count]) == 1) count++;
  fclose(all);

  dl_iterate_phdr(find_program, NULL);
  struct sigaction action = {.sa_sigaction = hit, .sa_flags = SA_SIGINFO | SA_NODEFER | SA_ONSTACK};
  sigaction(SIGTRAP, &action, NULL);
  uint8_t *start = (uint8_t *)((uintptr_t)(program + methods[0]) & -PAGE);
  if (mprotect(start, program + methods[count - 1] + PAGE - start, PROT_READ | PROT_WRITE | PROT_EXEC)) abort();
  for (int i = 0; i < count; i++) {
    first_bytes[i] = program[methods[i]];
    program[methods[i]] = BREAKPOINT;
  }
  atexit(write_used);
}
