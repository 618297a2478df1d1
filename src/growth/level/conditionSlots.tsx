import { colorStr, EXlsName, getTxt, gnet, gui, gxls, sprintf } from '@/game';
import { fill, type Node, part, tween, UIBase } from '@/ui';
import { ink, Rich, size, Skeleton, Sprite, Text } from '@/ui/kit';
import { analysisSpecialPoint } from '@/config/lookups/pointText';
import { assign } from '@/core/data/objects';
import { getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { uiLink } from '@/shell/links/uiLink';
import { pointMgr } from '@/shell/points/pointMgr';
import { AdditionalProto } from '../additional/additionalTypes';
import type { Condition } from '../cultivation/breakthrough';
import { ownConditions } from '../cultivation/ownCultivation';

/** Where each slot rests, and how the thread from it to the figure leans and stretches while the slot floats. */
const PLACES = [
  { x: -157, y: 316, angle: -67, angleStep: 0.1, scale: 1, scaleStep: 0.02 },
  { x: 157, y: 316, angle: 67, angleStep: -0.1, scale: -1, scaleStep: -0.02 },
  { x: -268, y: 87, angle: 140, angleStep: -2, scale: -0.7, scaleStep: -0.01 },
  { x: 268, y: 87, angle: -140, angleStep: 2, scale: 0.7, scaleStep: 0.01 },
];
const FLOAT = 10;
/** How far from the middle a caption may stand without touching the screen's edge. */
const CAPTION_REACH = 254;

/** The trials of the player's realm, as orbs that float around the figure. */
export class ConditionSlots extends UIBase {
  /** Called with the parameter of a link that leads to the screen itself. */
  onOwnLink: (parameter: { idx?: number }) => void = () => {};

  override onInit(): void {
    PLACES.forEach((_place, index) => this.float(index));
  }

  refresh(): void {
    const conditions = ownConditions();
    PLACES.forEach((_place, index) => {
      const condition = conditions[index];
      const slot = part(this, `slot${index}`);
      slot.active = !!condition;
      showMark(part(this, `mark${index}`), !!condition?.isReceived);
      if (!condition) return;
      const { isMet, isReceived, reward } = condition;
      fill(slot, {
        '.': () => this.onTap(condition, index),
        ring: isMet,
        icon: { frame: reward && getItemSpriteFrameById(reward[0]) },
        num: reward?.[1] ?? '',
        desc: textOf(condition),
        SK: isMet && !isReceived,
        finished: isMet && !isReceived,
        hasGet: isReceived,
      });
    });
  }

  private onTap({ isMet, isReceived, link }: Condition, idx: number): void {
    if (this.isWaiting) return;
    if (isReceived) return gui.tidTip('LYDZXLMAIN_7');
    if (isMet) return this.waitFor(gnet.request(AdditionalProto.GET_LV_POINT_REWARD, { idx }));
    const row = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link);
    if (!row) gui.tidTip('LYDZXLMAIN_9');
    else if (row.key === 'lyDZXLMain') this.onOwnLink(JSON.parse(row.param || '{}'));
    else uiLink.goto(row.id);
  }

  private float(index: number): void {
    const { y, angle, angleStep, scale, scaleStep } = PLACES[index]!;
    const slot = part(this, `slot${index}`);
    const mark = part(this, `mark${index}`);
    const onUpdate = () => {
      const offset = (slot.y - y) / FLOAT;
      assign(mark, { y: slot.y, angle: angle + angleStep * offset, scaleX: scale + scaleStep * offset });
    };
    const way = (to: number) => tween(slot).to(1.5 + Math.random(), { y: to }, { easing: 'sineInOut', onUpdate });
    const rounds = tween(slot)
      .sequence(way(y - FLOAT), way(y + FLOAT))
      .repeatForever();
    tween(slot)
      .delay(2 * Math.random())
      .sequence(rounds)
      .start();
  }
}

function showMark(mark: Node, isShown: boolean): void {
  if (isShown && !mark.active) tween(mark).set({ opacity: 0 }).to(0.3, { opacity: 255 }).start();
  mark.active = isShown;
}

function textOf({ point, target, isMet }: Condition): string {
  const [current, goal] = pointMgr.progress(point, target);
  const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_POINT, point);
  const template = getTxt(EXlsName.TXT_GLOBAL_POINT, row?.txtGlobalPoint, 'txtPoint');
  const text = sprintf(template, colorStr(analysisSpecialPoint(point, target).paraTxts[0] ?? target, '#efd266'));
  const format = '<outline color=#0a0f1a width=2>%s\n(<color=%s>%s</c>/%s)</outline>';
  return sprintf(format, text, isMet ? '#42ff00' : '#f12c2c', isMet ? goal : Math.min(current, goal), goal);
}

/** The threads of the claimed trials; they belong behind the figure. */
const Marks = () =>
  PLACES.map(({ x, y, angle, scale }, index) => (
    <node
      name={`mark${index}`}
      x={x}
      y={y}
      angle={angle}
      scaleX={scale}
      anchorX={0}
      width={400}
      height={40}
      active={false}
    >
      <Sprite frame="cultivation:thread" color="#ffe2a0" blend="add" />
    </node>
  ));

/** The meditating figure with the trials around it. */
export const Trials = () => (
  <node name="slots">
    <ConditionSlots />
    {Marks()}
    <node name="figure" y={-240} scale={0.8}>
      <Skeleton path="spine/liHui/dazuo" />
    </node>
    {PLACES.map(({ x, y }, index) => (
      <node name={`slot${index}`} x={x} y={y} width={104} height={104}>
        <node name="SK" scale={1.2}>
          <Skeleton path="spine/fx/aura.gold" />
        </node>
        <node width={104} height={104}>
          <Sprite frame="ui:round" />
        </node>
        <node name="ring" width={128} height={128}>
          <Sprite frame="sprite/emblem/ring" />
        </node>
        <node name="icon" width={76} height={76}>
          <Sprite />
        </node>
        <Text name="num" x={46} y={-34} align="right" size={size.small} bold outline={2} outlineColor={ink.rim} />
        <node name="finished" x={38} y={38} width={24} height={24}>
          <Sprite frame="ui:badge" />
        </node>
        <node name="hasGet" x={-34} y={-32} width={44} height={44}>
          <Sprite frame="ui:mark-picked" />
        </node>
        <node x={Math.min(CAPTION_REACH, Math.max(-CAPTION_REACH, x)) - x} y={-102} width={180} height={92}>
          <Sprite frame="ui:tip" />
          <Rich name="desc" size={size.note} width={166} height={86} />
        </node>
      </node>
    ))}
  </node>
);
