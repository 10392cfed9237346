import { expect, it } from 'vitest';
import { AppCommandGroup, CommandGroupBarrier } from './appCommandGroup';
import { AppSimpleCommand, CommandEvent } from './appSimpleCommand';

const log: string[] = [];

/** Says what it does; a loading one reports success before its work is done. */
class Work extends AppSimpleCommand {
  isLoading = false;

  constructor(
    readonly name: string,
    private readonly way: 'done' | 'loads' | 'fails' = 'done',
  ) {
    super();
  }

  override execute(): void {
    log.push(this.name);
    this.isLoading = this.way === 'loads';
    if (this.way === 'fails') this.fail(`${this.name} failed`);
    else this.success();
  }

  override hasSuccess(): boolean {
    return super.hasSuccess() && !this.isLoading;
  }

  override undo(): void {
    log.push(`-${this.name}`);
  }
}

function group(...commands: AppSimpleCommand[]): AppCommandGroup {
  class Steps extends AppCommandGroup {
    protected override initCommand(): void {
      for (const command of commands) this.registerCommand(command);
    }
  }
  const steps = new Steps();
  for (const name of [CommandEvent.SUCCEED, CommandEvent.FAILED]) {
    steps.on(name, () => log.push(name + steps.getFailMsg()));
  }
  return steps;
}

it('takes everything back when a command fails, the newest first', () => {
  log.length = 0;
  group(new Work('a'), group(new Work('b'), new Work('c', 'fails'))).execute();
  expect(log.join()).toBe('a,b,c,-c,-b,ACE_FAILEDc failed,-a,ACE_FAILEDc failed');
});

it('holds later commands back until the earlier ones are really done', () => {
  log.length = 0;
  const loading = new Work('load', 'loads');
  const steps = group(new Work('a'), loading, new Work('b'));
  const barrier = (steps as any).commands.at(-1) as CommandGroupBarrier;
  expect([barrier, steps.getTotalWeight()]).toEqual([expect.any(CommandGroupBarrier), 4]);
  steps.registerCommand(new Work('late'));
  steps.execute();
  barrier.onEnterFrame();
  expect(log).toEqual(['a', 'load', 'b']);
  loading.isLoading = false;
  barrier.onEnterFrame();
  expect(log.slice(3)).toEqual(['late', 'ACE_SUCCEED']);
  steps.dispose();
});
