/*
 * Builds the demo tab for buttons: a column of samples, one for each way of taking a tap or a
 * hold. A sample's run function receives the node that holds its children, finds the parts by name
 * and attaches the handlers, so the names in the tree and those in the functions must stay equal.
 * Counters live in closures of the run functions and start again from zero when these run anew.
 */
import { byLanguage } from '@/core/text/byLanguage';
import { gui } from '@/ui/frame/gui';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { Label } from '@/engine/text/label';
import { EButton, HitType } from '@/ui/controls/buttons/eButton';
import { PfBtn } from '@/ui/controls/buttons/pfBtn';
import { PfExpButton } from '@/ui/controls/buttons/pfExpButton';
import { PfLongTouch } from '@/ui/controls/buttons/pfLongTouch';
import { SignButton, TextButton } from '@/ui/kit/buttons/button';
import { ink, size } from '@/ui/kit/ink';
import { Text } from '@/ui/kit/text/text';
import { Column, Sample, type Samples } from '../sample';

/**
 * The outline dips to y 20 between tops at 62 and 44, so a tap in that gap tells a polygon test
 * from a box test. The points stay within half of the 190 by 130 that Shape gives its node.
 */
const peak = [
  { x: -90, y: -60 },
  { x: -20, y: 62 },
  { x: 14, y: 20 },
  { x: 40, y: 44 },
  { x: 92, y: -60 },
];

/**
 * The given fields are spread last, so they win over debugDraw and transition. The text must keep
 * the name "txt", because countShapes writes its number there.
 */
const Shape = ({ name, x, fields }: { name: string; x: number; fields: Partial<EButton> }) => (
  <node name={name} x={x} y={-24} width={190} height={130}>
    <EButton debugDraw transition="scale" {...fields} />
    <Text name="txt" text={name} size={size.small} y={-20} />
  </node>
);

/**
 * The path is taken from the given node. The assertions check nothing at run time, so a wrong path
 * or a node without a Label throws on the tap.
 */
const say = (node: Node, path: string, text: string | number) => (node.find(path)!.getComponent(Label)!.text = text);

function countShapes(node: Node): void {
  const counts: Record<string, number> = {};
  for (const shape of node.children) {
    // Counts are kept by node name, so two shapes of one name would share a number. The first tap
    // replaces the caption, such as "circle", with 1, the next with 2.
    shape.on('click', () => say(shape, 'txt', (counts[shape.name] = (counts[shape.name] ?? 0) + 1)));
  }
}

/**
 * The component is added here and not in the tree, since it needs the button and the callback
 * together. The count goes up before it is written, so the first call shows 1.
 */
function holdDown(node: Node): void {
  const button = node.childByName('plus')!;
  let count = 0;
  button.addComponent(PfLongTouch).init(button, () => say(node, 'count', ++count));
}

function turnLook(node: Node): void {
  const button = node.childByName('pfBtn')!;
  // The component itself remembers the look; its showType is read at the tap and not kept in a
  // variable. From 0 the first tap asks for "Cancel" with type 1, and from 1 a tap asks for "OK"
  // with type 0.
  const look = button.getComponent(PfBtn)!;
  gui.onclick(
    button,
    () =>
      look.reset({
        str: look.showType ? byLanguage('确定', 'OK') : byLanguage('取消', 'Cancel'),
        type: look.showType ? 0 : 1,
      }),
    true,
  );
}

export default {
  name: byLanguage('按钮', 'Buttons'),
  icon: 'ui:icon-click',
  page: (
    <Column>
      <Sample
        title="gui.onclick"
        note="true · false · 'GRAY'"
        height={170}
        run={(node) => {
          // The position in this list makes the node name: look0 gets true, look1 false and look2
          // 'GRAY'. The three buttons below are named by the same count.
          for (const [index, look] of [true, false, 'GRAY' as const].entries())
            gui.onclick(node.childByName(`look${index}`), () => gui.showTips(byLanguage('点击', 'Tapped')), look);
        }}
      >
        {[byLanguage('突破', 'Break'), byLanguage('整理', 'Sort'), byLanguage('领取', 'Claim')].map((text, index) => (
          <TextButton name={`look${index}`} text={text} metal={index ? 'jade' : 'gold'} x={(index - 1) * 212} y={-20} />
        ))}
      </Sample>
      <Sample title="EButton" note="BOX · POLY · CIRCLE" height={230} run={countShapes}>
        <Shape name="rectangle" x={-215} fields={{}} />
        <Shape name="polygon" x={0} fields={{ hitType: HitType.POLY, vecs: peak }} />
        <Shape name="circle" x={215} fields={{ hitType: HitType.CIRCLE, radius: 62 }} />
      </Sample>
      <Sample title="PfLongTouch" note={byLanguage('按住不放', 'hold it down')} height={160} run={holdDown}>
        <Text name="count" text="0" size={size.title} color={ink.gold} x={-40} y={-18} />
        <SignButton name="plus" sign="plus" x={80} y={-18} />
      </Sample>
      <Sample title="PfBtn" note={byLanguage('两种样式', 'two looks')} height={160} run={turnLook}>
        <node name="pfBtn" width={220} height={68} y={-20}>
          <Sprite />
          <PfBtn
            showType={0}
            infos={[
              { color: ink.onGold, bgSF: 'ui:button-gold' },
              { color: ink.onJade, bgSF: 'ui:button-jade' },
            ]}
          />
          <Text name="txt" text={byLanguage('确定', 'OK')} size={size.large} bold y={2} />
        </node>
      </Sample>
      <Sample
        title="PfExpButton"
        note={byLanguage('边框内都能点', 'touched anywhere in the frame')}
        height={190}
        run={(node) => gui.onclick(node.childByName('small'), () => gui.showTips(byLanguage('点击', 'Tapped')), true)}
      >
        <node name="small" width={48} height={48} y={-20}>
          <Sprite frame="ui:sign-close" />
          <node width={300} height={110}>
            <Sprite frame="ui:panel-line" />
            <PfExpButton />
          </node>
        </node>
      </Sample>
    </Column>
  ),
} satisfies Samples;
