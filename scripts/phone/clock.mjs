import { setImmediate as nextTick } from 'node:timers/promises';

/** The phone's clock and timers. They run in real time and can be moved forward. */
export function createClock(startsAt, run) {
  let offset = startsAt === undefined ? 0 : new Date(startsAt).getTime() - Date.now();
  let count = 0;
  let isStopped = false;
  let isPaused = false;
  const timers = new Map();
  let fixedTime;
  const now = () => (fixedTime ?? Date.now()) + offset;

  function schedule(id, timer) {
    clearTimeout(timer.real);
    if (!isPaused) timer.real = setTimeout(() => fire(id), timer.at - now());
    timers.set(id, timer);
  }

  const timersByTime = () => [...timers].sort(([, one], [, other]) => one.at - other.at);
  const scheduleAll = () => {
    for (const [id, timer] of timersByTime()) schedule(id, timer);
  };

  function fire(id) {
    const timer = timers.get(id);
    clear(id);
    if (timer.every) schedule(id, { ...timer, at: now() + timer.every });
    run(timer.work);
  }

  function add(work, delay, repeats) {
    const milliseconds = Math.max(Number(delay) || 0, 0);
    count += 1;
    if (!isStopped)
      schedule(count, { work, at: now() + milliseconds, every: repeats && (milliseconds || 1) });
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
        construct: (Target, args, newTarget) =>
          Reflect.construct(Target, args.length ? args : [now()], newTarget),
        get: (Target, name) => (name === 'now' ? now : Target[name]),
      }),
    timers: {
      setTimeout: (work, delay, ...args) => add(() => work(...args), delay, false),
      setInterval: (work, delay, ...args) => add(() => work(...args), delay, true),
      requestAnimationFrame: (work) => add(() => work(now()), 16, false),
      clearTimeout: clear,
      clearInterval: clear,
      cancelAnimationFrame: clear,
    },
    async runFor(milliseconds) {
      const end = now() + milliseconds;
      for (;;) {
        const [next] = isPaused ? [] : timersByTime();
        if (!next || next[1].at > end) break;
        offset += Math.max(next[1].at - now(), 0);
        fire(next[0]);
        await nextTick();
      }
      offset += Math.max(end - now(), 0);
      scheduleAll();
    },
    stopDate() {
      fixedTime = Date.now();
    },
    /** While paused, time passes but no timer fires. Overdue timers fire afterwards. */
    pause(paused) {
      isPaused = paused;
      scheduleAll();
    },
    stop() {
      isStopped = true;
      for (const id of timers.keys()) clear(id);
    },
  };
}
