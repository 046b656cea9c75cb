/*
 * Checks how an object pool hands out, takes back, grows and shares its copies of a template.
 * Tests create a pool from the same template, take objects with TryGetNextObject and give them
 * back through the pool or by switching them off. Shared pools are found again by name within one
 * scene.
 */
namespace Orvantis.Runtime.Tests;

public class ObjectPoolTests : Stage
{
    readonly SceneObject template = new("Spark") { Components = [new Dummy()] };

    [Fact]
    public void What_came_back_last_goes_out_first()
    {
        var pool = ZvObjectPool.CreateObjectPool(template, size: 3, autoResize: false);
        Assert.Equal((0, 3), (pool.ActiveObjectCount(), pool.AvailableObjectCount()));

        Assert.True(pool.TryGetNextObject(new(1, 2, 3), Quaternion.Identity, out var spark, actor));
        Assert.Equal((new Vector3(1, 2, 3), actor, true), (spark.Position, spark.Parent, spark.InPlay));
        Assert.True(pool.TryGetNextObject(out _) && pool.TryGetNextObject(out _));
        // All three are out and autoResize is off, so the pool reports failure instead of making a
        // fourth.
        Assert.False(pool.TryGetNextObject(out _));

        pool.ReturnObject(spark);
        Assert.True(pool.TryGetNextObject(out var same));
        Assert.Same(spark, same);
        // The objects go back in list order, so the last of the list is on top and leaves first.
        pool.ReturnObjectAll();
        Assert.True(pool.TryGetNextObject(out var last));
        Assert.Same(pool.ObjectList[^1], last);
    }

    [Fact]
    public void An_empty_pool_may_grow()
    {
        var pool = ZvObjectPool.CreateObjectPool(template, size: 1);
        Assert.True(pool.TryGetNextObject(out _) && pool.TryGetNextObject(out _));
        Assert.Equal(2, pool.ObjectList.Count);
    }

    [Fact]
    public void Shared_pools_live_as_long_as_their_scene()
    {
        var pool = ZvObjectPool.CreateObjectPool(template, "Sparks", shared: true);
        // The name alone decides here: the size of 99 has no effect on a pool that exists.
        Assert.Same(pool, ZvObjectPool.CreateObjectPool(template, "Sparks", 99, shared: true));
        Change();
        Assert.NotSame(pool, ZvObjectPool.CreateObjectPool(template, "Sparks", shared: true));
    }

    [Fact]
    public void Taking_allocates_nothing()
    {
        var pool = ZvObjectPool.CreateObjectPool(template, size: 5);
        void TakeAndReturn()
        {
            pool.TryGetNextObject(Vector3.One, Quaternion.Identity, out var spark);
            // Switching the object off is what gives it back. Were that not enough, the pool of
            // five would soon have to grow and allocate.
            spark!.Active = false;
        }

        // Warms up first, so that one-time allocations stay out of the count. Afterwards 1000
        // rounds may use 1000 bytes together, less than a single small object for each.
        for (var i = 0; i < 100; i++)
            TakeAndReturn();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 1000; i++)
            TakeAndReturn();
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);
    }
}
