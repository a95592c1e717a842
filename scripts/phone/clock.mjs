import { setImmediate as breathe } from 'node:timers/promises';

/** The phone's clock and timers. They run in real time and can be moved forward. */
export function createClock(startsAt, guard) {
  let ahead = startsAt === undefined ? 0 : new Date(startsAt).getTime() - Date.now();
  let count = 0;
  let isStopped = false;
  let isPaused = false;
  const timers = new Map();
  let stoppedAt;
  const now = () => (stoppedAt ?? Date.now()) + ahead;

  function plan(id, timer) {
    clearTimeout(timer.real);
    if (!isPaused) timer.real = setTimeout(() => fire(id), timer.at - now());
    timers.set(id, timer);
  }

  const inOrder = () => [...timers].sort(([, one], [, other]) => one.at - other.at);
  const planAll = () => {
    for (const [id, timer] of inOrder()) plan(id, timer);
  };

  function fire(id) {
    const timer = timers.get(id);
    clear(id);
    if (timer.every) plan(id, { ...timer, at: now() + timer.every });
    guard(timer.work);
  }

  function add(work, delay, repeats) {
    const wait = Math.max(Number(delay) || 0, 0);
    count += 1;
    if (!isStopped) plan(count, { work, at: now() + wait, every: repeats && (wait || 1) });
    return count;
  }

  function clear(id) {
    clearTimeout(timers.get(id)?.real);
    timers.delete(id);
  }

  return {
    now,
    dateFor: (EngineDate) =>
      new Proxy(EngineDate, {
        construct: (Kind, given, As) => Reflect.construct(Kind, given.length ? given : [now()], As),
        get: (Kind, name) => (name === 'now' ? now : Kind[name]),
      }),
    timers: {
      setTimeout: (work, delay, ...given) => add(() => work(...given), delay, false),
      setInterval: (work, delay, ...given) => add(() => work(...given), delay, true),
      requestAnimationFrame: (work) => add(() => work(now()), 16, false),
      clearTimeout: clear,
      clearInterval: clear,
      cancelAnimationFrame: clear,
    },
    async runFor(milliseconds) {
      const end = now() + milliseconds;
      for (;;) {
        const [next] = isPaused ? [] : inOrder();
        if (!next || next[1].at > end) break;
        ahead += Math.max(next[1].at - now(), 0);
        fire(next[0]);
        await breathe();
      }
      ahead += Math.max(end - now(), 0);
      planAll();
    },
    stopDate() {
      stoppedAt = Date.now();
    },
    /** While paused, time passes but no timer fires. Overdue timers fire afterwards. */
    pause(paused) {
      isPaused = paused;
      planAll();
    },
    stop() {
      isStopped = true;
      for (const id of timers.keys()) clear(id);
    },
  };
}
