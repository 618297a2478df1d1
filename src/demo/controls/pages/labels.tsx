/*
 * Builds the demo tab for texts that change by themselves: countdowns, a power number that rolls
 * up, a gain or loss display and the note for an empty list. The run functions hand the starting
 * values to the components and keep the running totals in closures, since the buttons add to the
 * last total. End times are absolute and counted from the server clock.
 */
import { byLanguage } from '@/core/text/byLanguage';
import { gd } from '@/core/data/gd';
import { gui } from '@/ui/frame/gui';
import type { Node } from '@/engine/node';
import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { CompCountDown } from '@/ui/controls/labels/compCountDown';
import { PfCe } from '@/ui/controls/labels/pfCe';
import { PfEmpty } from '@/ui/kit/frames/pfEmpty';
import { PfFightCapacity } from '@/ui/controls/labels/pfFightCapacity';
import { SignButton, TextButton } from '@/ui/kit/buttons/button';
import { ink, size } from '@/ui/kit/ink';
import { EmptyNote } from '@/ui/kit/marks/marks';
import { Text } from '@/ui/kit/text/text';
import { Column, Sample, type Samples } from '../sample';

function countDown(node: Node): void {
  const hour = 3_600_000;
  node
    .childByName('long')!
    .getComponent(CompCountDown)!
    .init(gd.sysTs + 49.2 * hour);
  // Used for the first start and for the button. The clock is read inside, so each run gets its
  // full 8 seconds; an end time worked out once outside would already have passed on a later tap.
  const start = () =>
    node
      .childByName('short')!
      .getComponent(CompCountDown)!
      .init(gd.sysTs + 8000, () => gui.showTips(byLanguage('时间到', 'Time is up')), byLanguage('还剩 %s', '%s left'));
  start();
  gui.onclick(node.childByName('again'), start, true);
}

function countUp(node: Node): void {
  const power = node.childByName('pfCe')!.getComponent(PfCe)!;
  let ce = 1_284_000;
  // The first value is set without a tween, so it stands there at once instead of rolling up.
  power.setValue({ ce, needTween: false });
  // The sum is stored and passed in one go: the first tap goes from 1,284,000 to 1,807,000. Quick
  // taps add up properly because the total is kept here and not read back from the label.
  gui.onclick(node.childByName('more'), () => power.setValue({ ce: (ce += 523_000), needTween: true }), true);
}

function showChange(node: Node): void {
  const power = node.childByName('capacity')!.getComponent(PfFightCapacity)!;
  let value = 48_200;
  // Arguments are evaluated from left to right, so the first is the old value and the second the
  // new one. Swapping them would make both the new value and hide the change.
  const change = (by: number) => power.init(value, (value += by), false);
  // Shows a gain before anyone taps, from 48,200 to 51,200. A tap on "gain" then leads to 56,400,
  // and one on "loss" after it to 54,600.
  change(3000);
  gui.onclick(node.childByName('gain'), () => change(5200), true);
  gui.onclick(node.childByName('loss'), () => change(-1800), true);
}

/**
 * Countdown and power components sit inside their Text, so looking up the text's name also finds
 * the component. In the last sample the name "empty" isn't given here; it has to come from
 * EmptyNote itself, together with its PfEmpty.
 */
export default {
  name: byLanguage('文字', 'Texts'),
  icon: 'ui:icon-quill-ink',
  page: (
    <Column>
      <Sample
        title="CompCountDown"
        note={byLanguage('服务器时间', 'to a time of the server')}
        height={180}
        run={countDown}
      >
        <Text name="long" x={-200} y={-20} color={ink.gold}>
          <CompCountDown />
        </Text>
        <Text name="short" x={40} y={-20}>
          <CompCountDown />
        </Text>
        <SignButton name="again" sign="refresh" x={250} y={-20} />
      </Sample>
      <Sample title="PfCe" note={byLanguage('增加时滚动', 'counts up')} height={170} run={countUp}>
        <Text name="pfCe" size={size.title} color={ink.gold} x={-120} y={-20}>
          <PfCe />
        </Text>
        <TextButton name="more" text={byLanguage('提升', 'Gain')} x={190} y={-20} />
      </Sample>
      <Sample
        title="PfFightCapacity"
        note={byLanguage('变化后计数', 'the change, then the count')}
        height={240}
        run={showChange}
      >
        <node name="capacity" y={26}>
          <PfFightCapacity curFC={ref('cur', Label)} addFC={ref('add', Label)} subFC={ref('sub', Label)} />
          <Text name="cur" size={size.name} />
          <Text name="add" size={size.large} align="left" color={ink.good} />
          <Text name="sub" size={size.large} align="left" color={ink.bad} />
        </node>
        <TextButton name="gain" text={byLanguage('提升', 'Gain')} x={-120} y={-66} />
        <TextButton name="loss" text={byLanguage('下降', 'Lose')} metal="jade" x={120} y={-66} />
      </Sample>
      <Sample
        title="PfEmpty"
        note={byLanguage('空列表', 'for an empty list')}
        height={300}
        run={(node) =>
          node
            .childByName('empty')!
            .getComponent(PfEmpty)!
            .init({ tip: byLanguage('暂无神魔，去招魂台看看吧', 'Nobody here yet. Try the summoning altar') })
        }
      >
        <EmptyNote y={-24} />
      </Sample>
    </Column>
  ),
} satisfies Samples;
