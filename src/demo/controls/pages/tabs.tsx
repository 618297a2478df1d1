import { gui } from '@/core/ui/gui';
import type { Node } from '@/engine/node';
import { Label } from '@/engine/text/label';
import { ETapButton } from '@/ui/controls/buttons/eTapButton';
import { ETapButtonGroup } from '@/ui/controls/buttons/eTapButtonGroup';
import { Layout } from '@/engine/widgets/layout';
import { ref } from '@/engine/prefab/element';
import { TextButton } from '@/ui/kit/button';
import { Panel } from '@/ui/kit/panel';
import { Tab, tabLooks } from '@/ui/kit/tab';
import { Text } from '@/ui/kit/text';
import { Column, Sample, type Samples } from '../sample';

const names = ['道具', '装备', '材料', '未开启'];
const LOCKED = 3;

function group(node: Node): void {
  const taps = node.childByName('taps')!.getComponent(ETapButtonGroup)!;
  const label = node.find('panel/txt')!.getComponent(Label)!;
  taps.init({
    count: names.length,
    _onBtnInitialized: (button, index) => (button.childByName('txt')!.getComponent(Label)!.text = names[index]!),
    _onStateChange(index) {
      if (index === LOCKED) gui.showTips('未开启');
      else label.text = names[index]!;
      return index !== LOCKED;
    },
  });
  taps.onSelect(0);
}

export default {
  name: '标签',
  icon: 'ui:icon-stone-tablet',
  page: (
    <Column>
      <Sample title="ETapButtonGroup" note="可拒绝选中" height={330} run={group}>
        <Panel left={30} right={30} top={126} height={180}>
          <Text name="txt" text="" />
        </Panel>
        <node name="taps" left={44} top={67} height={60} anchorX={0}>
          <Layout spacingX={6} />
          <ETapButtonGroup btnPre={ref('tab')} />
        </node>
        <Tab active={false}>
          <ETapButton isIcon isName {...tabLooks} />
        </Tab>
      </Sample>
      <Sample title="TapScreen" note="整个界面由标签组成" height={170} run={(node) => gui.onclick(node.childByName('open'), () => gui.openLayer('demoTabs', { idx: 1 }), true)}>
        <TextButton name="open" text="打开" y={-20} />
      </Sample>
    </Column>
  ),
} satisfies Samples;
