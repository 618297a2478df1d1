/*
 * Builds the page that tries out a slider, page dots, a zoomable picture and a tile map. The first
 * two samples pass a function as run, which receives the sample's own node once it loads, finds
 * the controls in it by name and wires the buttons. The other two are configured wholly through
 * their props and need no such function. State such as the current page lives in the closures of
 * these functions, so it lasts as long as the click handlers do.
 */
import { byLanguage } from '@/core/text/byLanguage';
import { Mask } from '@/engine/draw/mask';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { NumberSlider } from '@/ui/controls/pickers/numberSlider';
import { PageDots } from '@/ui/controls/pickers/pageDots';
import { PfMapCreator } from '@/ui/controls/pickers/pfMapCreator';
import { PfPageBreak } from '@/ui/controls/pickers/pfPageBreak';
import { PfScaleNode } from '@/ui/controls/pickers/pfScaleNode';
import { PfSlider } from '@/ui/controls/pickers/pfSlider';
import { gui } from '@/ui/frame/gui';
import { SignButton } from '@/ui/kit/buttons/button';
import { ink, size } from '@/ui/kit/ink';
import { Text } from '@/ui/kit/text/text';
import { Column, Sample, type Samples } from '../sample';

/**
 * The minus and plus buttons only change curNum. The label is written by show alone, which the
 * picker gets as cb, and the direct call gives the label its first text without relying on init to
 * call back.
 */
function pickNumber(node: Node): void {
  const picker = node.childByName('pfSlider')!.getComponent(PfSlider)!;
  const label = node.childByName('num')!.getComponent(Label)!;
  const show = () => (label.text = picker.curNum);
  picker.init({ minNum: 1, maxNum: 20, defaule: 6, cb: show });
  show();
  gui.onclick(node.childByName('less'), () => picker.curNum--, true);
  gui.onclick(node.childByName('more'), () => picker.curNum++, true);
}

function turnPages(node: Node): void {
  const dots = node.childByName('pfPageBreak')!.getComponent(PfPageBreak)!;
  let page = 1;
  // Keeps page within 0 to 4 and wraps at both ends. Adding 5 before the remainder matters when
  // going left from 0: (0 - 1 + 5) % 5 is 4, while -1 % 5 would stay -1 in JavaScript. Going right
  // from 4 gives 10 % 5, which is 0.
  const turn = (by: number) => dots.setData((page = (page + by + 5) % 5), 5);
  // A step of 0 draws the starting page without moving: (1 + 0 + 5) % 5 is 1 again.
  turn(0);
  gui.onclick(node.childByName('left'), () => turn(-1), true);
  gui.onclick(node.childByName('right'), () => turn(1), true);
}

const PICTURE = 'sprite/landscape/dusk';

export default {
  name: byLanguage('选取', 'Pickers'),
  icon: 'ui:icon-settings-knobs',
  page: (
    <Column>
      <Sample title="PfSlider" note={byLanguage('整数', 'whole numbers')} height={170} run={pickNumber}>
        <SignButton name="less" sign="minus" x={-220} y={-24} />
        <NumberSlider y={-24} />
        <SignButton name="more" sign="plus" x={220} y={-24} />
        <Text name="num" size={size.name} color={ink.gold} x={290} y={-24} />
      </Sample>
      <Sample title="PfPageBreak" note={byLanguage('页码', 'which page')} height={150} run={turnPages}>
        <SignButton name="left" sign="left" x={-220} y={-20} />
        <PageDots y={-20} />
        <SignButton name="right" sign="right" x={220} y={-20} />
      </Sample>
      <Sample
        title="PfScaleNode"
        note={byLanguage('拖动 · 双指或滚轮缩放', 'drag · pinch · turn the wheel')}
        height={420}
      >
        <node width={640} height={340} y={-24}>
          <PfScaleNode content={ref('picture')} wheelPace={1 / 800} />
          <Mask />
          <node name="picture" y={240} width={900} height={1800}>
            <Sprite frame={PICTURE} />
          </node>
        </node>
      </Sample>
      <Sample title="PfMapCreator" note={byLanguage('由图块拼成', 'painted from tiles')} height={360}>
        <node y={-24}>
          <PfMapCreator
            panel={ref('tiles')}
            maps={[{ texture: PICTURE, offSet: { x: 60, y: 700 }, cell: 120 }]}
            mapSize={{ width: 6, height: 3 }}
            cell={92}
          />
          <node name="tiles" />
        </node>
      </Sample>
    </Column>
  ),
} satisfies Samples;
