using Xunit.Abstractions;
using Xunit.Sdk;

namespace Brightwin.Tests;

/// <summary>A theory whose cases run side by side; those of a plain one wait for each other.</summary>
[XunitTestCaseDiscoverer("Brightwin.Tests.SideBySideDiscoverer", "Brightwin.Desktop.Tests")]
public sealed class SideBySideAttribute : TheoryAttribute;

/// <summary>Gives each case a collection of its own, for only collections run side by side.</summary>
public sealed class SideBySideDiscoverer(IMessageSink messages) : TheoryDiscoverer(messages)
{
    protected override IEnumerable<IXunitTestCase> CreateTestCasesForDataRow(
        ITestFrameworkDiscoveryOptions options, ITestMethod method, IAttributeInfo theory, object[] row)
    {
        var name = $"{method.Method.Name}({string.Join(", ", row)})";
        var own = new TestCollection(method.TestClass.TestCollection.TestAssembly, null, name);
        var alone = new TestMethod(new TestClass(own, method.TestClass.Class), method.Method);
        return base.CreateTestCasesForDataRow(options, alone, theory, row);
    }
}
