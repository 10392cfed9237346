/** The animation of each state of a fighter, and whether it is repeated. */
const states: readonly (readonly [animation: string, loops: boolean])[] = [
  ['idle', false],
  ['idle', true],
  ['walk', true],
  ['walk', true],
  ['hit', false],
  ['death', false],
  ['win', true],
  ['attack', false],
  ['walk2', true],
  ['walk3', true],
  ['death2', false],
  ['attack2', false],
  ['attack3', false],
  ['attack4', false],
  ['attack5', false],
  ['attack6', false],
  ['attack7', false],
  ['skill', false],
  ['skill2', false],
  ['skill3', false],
  ['skill4', false],
  ['hit2', false],
  ['attack4', true],
  ['walk4', true],
];

const RUN = 3;
const HIT = 4;
const DEATH = 5;
const WALK3 = 9;
const DEATH2 = 10;
const HIT2 = 21;
const WALK4 = 23;
const runs: readonly (readonly [state: number, speed: number])[] = [
  [RUN, 1],
  [WALK3, 1.2],
  [WALK4, 2],
];
const attacks = [2, 3, 4, 5, 6, 7].map((number) => `attack${number}`);

/** How fighters look. A state that there isn't stands still. */
export const RoleStateHelper = {
  state2AnimName: (state: number): string => (states[state] ?? states[0])[0],
  state2AnimLoop: (state: number): boolean => (states[state] ?? states[0])[1],

  // Some states have several looks, and chance decides.
  dieRandomAnimState: (state = DEATH): number =>
    state === DEATH ? RoleStateHelper.getArrayRandomValue([DEATH, DEATH2]) : state,
  hitRandomAnimState: (state = HIT): number =>
    state === HIT ? RoleStateHelper.getArrayRandomValue([HIT, HIT2]) : state,
  /** With the speed. */
  runRandomAnimState: (state = RUN): readonly [state: number, speed: number] =>
    state === RUN ? RoleStateHelper.getArrayRandomValue(runs) : [state, 1],
  attackRandomAnimType: (): string => RoleStateHelper.getArrayRandomValue(attacks),

  getArrayRandomValue: <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)],
};
