/*
 * Sets up the demo's start screen, a grid of buttons that each run one action. The list of actions
 * is the single source: the scene makes a button from each name, connects it by that name when it
 * loads, and the start-up code can run one by the same name. Most actions open a layer or show a
 * message through gui, while others play music, change the volume or send an event. Layers opened
 * together follow each other 300 milliseconds apart.
 */
import { gaudio } from '@/core/audio/gaudio';
import { EAudio } from '@/core/constants/assetNames';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { gui } from '@/ui/frame/gui';
import { Component } from '@/engine/component';
import { game } from '@/engine/game';
import { Backdrop } from '@/ui/kit/scenery/backdrop';
import { TextButton } from '@/ui/kit/buttons/button';
import './controls/demoControls';
import { kinds } from './demoLayer';

/**
 * Shared by the plain confirmation and the one that can be muted.
 */
const text = '突破需消耗<color=#c16d12>筑基丹×3</c>，成功后修为归零。确定要突破吗？';

/**
 * Fourteen numbered lines, used as the description in both help layers.
 */
const rules = Array.from(
  { length: 14 },
  (_, index) => `${index + 1}. 每日子时重置次数，<color=#c16d12>胜利</color>后可得灵石与功勋；连胜三场者另有奖励。`,
).join('\n');

/** Plays the reward flight as if a screen had given out these items. */
function flyRewards(): void {
  const { width, height } = game.visibleSize;
  const cells = [201, 202, 3001, 3002, 203, 3003];
  // Lays the items out in rows of three around the middle of the screen, 130 apart. Index 4 lands
  // in the middle column, one row down: x is width / 2 and y is height / 2 - 130.
  const rewards = cells.map((itemID, index) => ({
    itemID,
    worldPosition: { x: width / 2 + ((index % 3) - 1) * 130, y: height / 2 - Math.floor(index / 3) * 130 },
  }));
  eventDispatcher.dispatchEvent('common-reward-item-move', rewards);
}

/** The demo's actions. The URL's "show" parameter runs one by name at the start. */
export const actions: [name: string, act: () => void][] = [
  ['layers', () => kinds.forEach((kind, index) => setTimeout(() => gui.openLayer(`lyDemo${kind}`), index * 300))],
  ['alert', () => gui.confirm(text, () => gui.showTips('突破成功'))],
  [
    'countdown',
    () => gui.alert({ content: '连接已断开，即将重新连接', ok: { ts: 5, cb: () => gui.showTips('重新连接') } }),
  ],
  [
    'mute',
    () => gui.alert({ content: text, noTipKey: 'demo-mute', ok: { cb: () => gui.showTips('已确定') }, cancel: {} }),
  ],
  ['unmute', () => gd.user.remove('demo-mute')],
  ['tips', () => gui.showTips(['获得筑基丹×3', '灵力不足', '<color=#63e172>境界突破</c>，修为大增'])],
  ['power', () => gui.showTips('fight_1284000_+52300')],
  ['rewards', flyRewards],
  ['dialog', () => gui.openLayer('lyDemoSheet')],
  ['tabs', () => gui.openLayer('demoDialogTabs')],
  ['controls', () => gui.openLayer('demoControls')],
  ['help', () => gui.openLayer('lyHelp', { des: rules })],
  ['help2', () => gui.openLayer('lyHelp2', { des: rules })],
  ['loading', () => gui.loading({ ts: 4 })],
  ['music', () => gaudio.music(0, EAudio.MAIN, true)],
  ['volume', changeVolume],
];

/** Three steps for both kinds of sound. They last: after a reload they are as they were. */
function changeVolume(): void {
  // Steps from 0 to 0.5 to 1 and back to 0. A value in between joins the cycle: 0.3 becomes 0.8,
  // then 1. Only the music volume is consulted, and the effects then take the same value.
  const volume = gaudio.musicVolume < 0.5 ? gaudio.musicVolume + 0.5 : gaudio.musicVolume === 1 ? 0 : 1;
  gaudio.musicVolume = volume;
  gaudio.effectVolume = volume;
  tellVolume();
}
/**
 * Reads the volumes back from gaudio, so the tip shows what is set there. Being a const below its
 * user is no problem, as changeVolume runs only after the module has been evaluated.
 */
const tellVolume = () => gui.showTips(`音乐 ${gaudio.musicVolume * 100}%　音效 ${gaudio.effectVolume * 100}%`);

class DemoScene extends Component {
  override onLoad(): void {
    // Buttons are found by action name, so names must be unique; with a repeated one, a button
    // would be left without its action.
    for (const [name, act] of actions) gui.onclick(this.node.childByName(name), act, true);
  }

  override start(): void {
    // Tells the stored volume half a second after the start.
    this.scheduleOnce(tellVolume, 0.5);
  }
}

/**
 * Four buttons to a row, so the 16 actions fill four rows. Index 5 is the second button of the
 * second row, at x 174 - 261 = -87 and y -330 - 64 = -394.
 */
export const demoScene = (
  <node name="demo">
    <DemoScene />
    <Backdrop scene="night" />
    {actions.map(([name], index) => (
      <TextButton
        name={name}
        text={name}
        small
        width={164}
        x={(index % 4) * 174 - 261}
        y={-330 - Math.floor(index / 4) * 64}
      />
    ))}
  </node>
);
