/*
 * Checks the marks, transitions and scaling of a thing's view against the real templates. Each
 * case builds its view through `viewOf`, which enters a new game, takes one template out of the
 * rendered set, puts a model into it and then creates the `WThingNode`. The expectations read
 * frames, animations and positions back from the nodes.
 */
import { expect, it } from 'vitest';
import { enter } from '#play';
import { EResourceId } from '@/game';
import { game } from '@/engine/game';
import { instantiate, Label, Node, part, Skeleton, Sprite, TileNode } from '@/ui';
import { WThingNodeType, WThingTaskType as Task } from '../worldConstants';
import { NpcInfoTemplates } from './npcInfo';
import { TEMPLATE_NAMES } from './wThingAssets';
import { type ThingViewData, WThingNode } from './wThingNode';

const reward = [Object.values(EResourceId).find((id) => typeof id === 'number')!, 5];

async function viewOf(data: Partial<ThingViewData>, type = WThingNodeType.NORMAL) {
  await enter('new');
  const view = TileNode.creat(
    part(
      instantiate(
        <node>
          <NpcInfoTemplates />
        </node>,
      ),
      TEMPLATE_NAMES[type],
    ),
  );
  const model = new Node('model');
  part(view, 'view/node').addChild(model);
  view.parent = game.scene;
  // The `WThingNode` constructor already plays a state on this skeleton, so it has to exist
  // before.
  const skeleton = model.addComponent(Skeleton);
  const all = { name: '桃溪村', isUnlock: true, pos: { x: 3, y: -4 }, status: ['shut', 'open'], ...data };
  const thing = new WThingNode(view, all, type, { x: -102, y: 0, width: 204, height: 100 });
  // Turns "worldMarks:plaque" into "plaque", and a hidden part into "-".
  const frameOf = (name: string) =>
    part(view, name).active ? String(part(view, name, Sprite).frame).split(':')[1] : '-';
  return { view, thing, skeleton, frameOf };
}

// An event looks new even while locked, and a reward keeps the normal plaque on a locked thing,
// but the disc stays dark in both cases. With both bits set, the task tag wins over the boss tag.
it.each([
  [false, { type: 0 }, 'plaque-locked locked disc-dark - -'],
  [false, { type: Task.EVENT }, 'plaque new disc-dark - -'],
  [false, { type: Task.REWARD_ACTIVE, reward }, 'plaque locked disc-dark reward -'],
  [true, { type: Task.FIRST_VIEW | Task.REWARD_ACTIVE, reward }, 'plaque new disc-gold reward -'],
  [true, { type: Task.REWARD_HASRECEIVED, reward }, 'plaque seen disc-dark - -'],
  [true, { type: Task.TASK | Task.BOSS }, 'plaque seen disc - task'],
  [true, { type: Task.BOSS }, 'plaque seen disc - boss'],
])('unlocked %s with task %j shows "%s"', async (isUnlock, task, frames) => {
  const { thing, frameOf } = await viewOf({ isUnlock, task });
  expect(['title', 'status', 'statusBg', 'rewardNode', 'tag'].map(frameOf).join(' ')).toBe(frames);
  // The point is where the layout puts the badge: x = -102 + 204 + 30 and y = 0.6 * 100 + 91.
  expect(thing.hitTestReward({ x: 132, y: 151 })).toBe(frames.includes('reward'));
});

it('plays the transition only when the thing unlocks in sight', async () => {
  expect((await viewOf({})).skeleton.playing).toBe('open');
  const { thing, skeleton } = await viewOf({ isUnlock: false });
  thing.isUnlock = true;
  expect(skeleton.playing).toBe('shut-open');
});

it('scales a card to its tap area, and names a test placement by its cell', async () => {
  const { view } = await viewOf({ task: { type: Task.TEST } }, WThingNodeType.CARD);
  // The scale is 204 / 102 = 2, which moves the shadow to -71 * 2.
  expect([part(view, 'view/kuang').scaleX, part(view, 'view/shadow').y]).toEqual([2, -142]);
  expect(part(view, 'name/txt', Label).text).toBe('3&-4');
});
