/** Shows the running steps of a build on one line of a terminal, or a line a step where there is none. */
export function progress() {
  const started = Date.now();
  const shown = new Map<string, string>();
  let width = 0;
  const live = process.stdout.isTTY;
  return {
    report(step: string, done: number, total: number) {
      const first = !shown.has(step);
      shown.set(step, total > 1 ? `${step} ${done}/${total}` : step);
      // It makes room for those that still run.
      if (live && done === total) shown.delete(step);
      if (live) {
        const line = [...shown.values()].join(' · ').slice(0, (process.stdout.columns ?? 80) - 1);
        process.stdout.write(`\r${line.padEnd(width)}`);
        width = line.length;
      } else if (first) console.log(`Building ${step} …`);
    },
    end() {
      if (live && width) process.stdout.write(`\r${' '.repeat(width)}\r`);
      console.log(`Ready after ${((Date.now() - started) / 1000).toFixed(1)} s.`);
    },
  };
}
