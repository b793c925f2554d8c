/*
 * Tries out calls to a feature through FD, and separately a timed routine. Run registers its own
 * object as the manager, calls isHighRollerEnabled once with three listeners and once with two,
 * and takes back each registration before it answers.
 */
using System.Collections;

namespace Brightwin;

/// <summary>A feature that only tries out how features are called.</summary>
public sealed class TestFeatureDelegator : IFeature
{
    readonly List<string> heard = [];

    public bool IsAvailable => true;

    /// <summary>Asks itself as others would ask a feature, and answers what came of it.</summary>
    public string Run()
    {
        heard.Clear();
        FD.RegisterManager(this);
        FD.AddListener<TestFeatureDelegator, int>(nameof(isHighRollerEnabled), testListenerA);
        // Listens for a bool although the action returns an int, so the text in heard shows
        // whether FD keeps the result types apart.
        FD.AddListener<TestFeatureDelegator, bool>(nameof(isHighRollerEnabled), testListenerB);
        FD.AddListener<TestFeatureDelegator, int>(nameof(isHighRollerEnabled), testRemove);
        // The brackets pass one argument that is null; a bare null could be taken for the whole
        // argument list. The action answers 22 to null and 3 to anything else.
        var without = FD.Execute<TestFeatureDelegator, int>(nameof(isHighRollerEnabled), 0, [null]);
        FD.RemoveListener<TestFeatureDelegator, int>(nameof(isHighRollerEnabled), testRemove);
        var with = FD.Execute<TestFeatureDelegator, int>(nameof(isHighRollerEnabled), 0, "");
        FD.RemoveListener<TestFeatureDelegator, int>(nameof(isHighRollerEnabled), testListenerA);
        FD.RemoveListener<TestFeatureDelegator, bool>(nameof(isHighRollerEnabled), testListenerB);
        FD.DeRegisterManager<TestFeatureDelegator>();
        return $"Answers {without}, {with}; heard {string.Join(", ", heard)}";
    }

    [FeatureAction] public int isHighRollerEnabled(object? empty) => empty is null ? 22 : 3;

    void testListenerA(int result) => heard.Add($"{result}");

    void testListenerB(bool result) => heard.Add($"{result}");

    void testRemove(int blah) => Log.Info("test remove : " + blah);
}

/// <summary>A routine that writes a line every half second, ten times.</summary>
public static class StaticTestCoRoutineRunnner
{
    const int Steps = 10;
    const float SecondsBetween = 0.5f;

    /// <summary>
    /// Each wait comes before its line, so "static : 0" appears after half a second and "static :
    /// 9" after about five.
    /// </summary>
    public static IEnumerator myTestCoroutine(object? parameters)
    {
        for (var step = 0; step < Steps; step++)
        {
            yield return Wait.Seconds(SecondsBetween);
            Log.Info("static : " + step);
        }
    }
}
