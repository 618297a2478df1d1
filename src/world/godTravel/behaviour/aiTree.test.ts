/*
 * Checks the behaviour tree runner through the order in which hooks run. Small actions write to
 * the shared `calls` list, which `tick` empties before running the tree once, so a string such as
 * "+a a -a" is the record of a single tick. The cases go from plain passes through composite
 * results to aborts by changed conditions, and end with stopping and restarting.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { AITree } from './aiTree';
import { BTAction, BTCondition, type BTNode, ITreeAbortType, ITreeState } from './btNode';
import { DecoratorInverter, Sequence, SequenceRandom, SequenceSelector, SequenceSelectorRandom } from './composites';

const { Running, Success, Failure } = ITreeState;
const { None, LowPriority, Self, Both } = ITreeAbortType;

/** The hooks that ran: "+a" is the start of the action a, "a" an update and "-a" its end. */
const calls: string[] = [];

/**
 * `result` stays writable, so a test can let an action run for a tick and finish it in the next.
 * The hooks call `super` because the base class keeps `state` there.
 */
class Act extends BTAction {
  constructor(
    private readonly name: string,
    public result: ITreeState,
  ) {
    super();
  }
  override onStar(): void {
    super.onStar();
    calls.push(`+${this.name}`);
  }
  override onUpdate(): ITreeState {
    calls.push(this.name);
    return this.result;
  }
  override onEnd(): void {
    super.onEnd();
    calls.push(`-${this.name}`);
  }
}

/**
 * Leaves no trace in `calls`, so the re-evaluations of a watched condition don't clutter the
 * expected strings.
 */
class Flag extends BTCondition {
  constructor(public isSet: boolean) {
    super();
  }
  override onUpdate(): ITreeState {
    return this.isSet ? Success : Failure;
  }
}

function tick(tree: AITree): string {
  calls.length = 0;
  tree.tick();
  return calls.join(' ');
}

afterEach(() => vi.restoreAllMocks());

// The tick loop goes on while the top of the stack changes. The first lap starts at the root and
// leaves `a` on top, so a second lap updates `a` again; the next tick already starts at `a` and
// needs one lap.
it('updates a running leaf twice in its first tick, and goes on in the tick in which it finishes', () => {
  const slow = new Act('a', Running);
  const tree = new AITree({ root: new Sequence([slow, new Act('b', Success)]) });
  expect([tick(tree), tick(tree)]).toEqual(['+a a a', 'a']);
  slow.result = Success;
  expect([tick(tree), tick(tree)]).toEqual(['a -a +b b -b', '+a a -a +b b -b']);
});

it.each<[string, new (children: BTNode[]) => BTNode, ITreeState[], string, boolean]>([
  ['sequence', Sequence, [Success, Success], 'ab', true],
  ['sequence', Sequence, [Success, Failure, Success], 'ab', false],
  ['selector', SequenceSelector, [Failure, Success, Success], 'ab', true],
  ['selector', SequenceSelector, [Failure, Failure], 'ab', false],
  ['random sequence', SequenceRandom, [Success, Success, Success], 'cba', true],
  ['random sequence', SequenceRandom, [Success, Failure, Success], 'cb', false],
  ['random selector', SequenceSelectorRandom, [Failure, Success, Failure], 'cb', true],
  ['random selector', SequenceSelectorRandom, [Failure, Failure], 'ba', false],
])('a %s (%#) runs its children in order and reports through an inverter', (_, Composite, results, order, succeeds) => {
  // With 0 the shuffle takes the pool from the front, giving [0, 1, 2]. The next child is taken
  // from the end, hence the order "cba".
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const composite = new Composite(results.map((result, at) => new Act('abc'[at]!, result)));
  const root = new SequenceSelector([new DecoratorInverter(composite), new Act('z', Success)]);
  // Strips the start and end marks and keeps the updates. The inverter turns a success into a
  // failure, so the selector goes on to `z` just when the composite succeeded.
  expect(tick(new AITree({ root })).replaceAll(/[+-]\w| /g, '')).toBe(order + (succeeds ? 'z' : ''));
});

it.each([
  [None, 'own', 'later'],
  [LowPriority, 'own', '-later +own own own'],
  [Self, '-own +later later later', 'later'],
  [Both, '-own +later later later', '-later +own own own'],
])('abort type %i: a change while the own branch runs gives "%s", while a later one runs "%s"', (type, own, later) => {
  // Starting with a set flag leaves `own` running, and with an unset one `later`. The flag then
  // flips between two ticks, so the second tick shows whether the change aborts the running
  // branch.
  const afterChange = (isSet: boolean) => {
    const flag = new Flag(isSet);
    const guarded = new Sequence([flag, new Act('own', Running)], type);
    const tree = new AITree({ root: new SequenceSelector([guarded, new Act('later', Running)]) });
    tick(tree);
    flag.isSet = !isSet;
    return tick(tree);
  };
  expect([afterChange(true), afterChange(false)]).toEqual([own, later]);
});

it('watches an inverted condition through nested composites, again and again', () => {
  const isBusy = new Flag(true);
  const work = new Act('work', Running);
  const guarded = new Sequence([new DecoratorInverter(isBusy), work], LowPriority);
  const nested = new SequenceSelector([guarded, new Act('other', Failure)], LowPriority);
  // Both inner composites have to be `LowPriority`: when they fail, the watched condition passes
  // from `guarded` to `nested` and on to the root, which still watches it while `idle` runs.
  const tree = new AITree({ root: new SequenceSelector([nested, new Sequence([new Act('idle', Running)])]) });
  for (let round = 0; round < 2; round++) {
    expect([tick(tree), tick(tree)]).toEqual(['+other other -other +idle idle idle', 'idle']);
    isBusy.isSet = false;
    work.result = Running;
    expect(tick(tree)).toBe('-idle +work work work');
    // The condition is parked while its own branch runs, so this change aborts nothing and `work`
    // ends normally. The second round proves that the condition is watched afresh after an abort.
    isBusy.isSet = true;
    work.result = Success;
    expect(tick(tree)).toBe('work -work');
  }
});

it('finishes its pass when it is stopped, rests, and resumes from the root', () => {
  const last = new Act('b', Running);
  const tree = new AITree({ root: new Sequence([new Flag(true), new Act('a', Success), last], Both) });
  tick(tree);
  tree.restartWhenComplete = false;
  last.result = Success;
  // The empty string is the resting tree: its stack is empty, so a tick runs nothing until
  // `restart` pushes the root.
  expect([tick(tree), tick(tree)]).toEqual(['b -b', '']);
  tree.restart();
  expect(tick(tree)).toBe('+a a -a +b b -b');
});
