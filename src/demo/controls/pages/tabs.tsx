/*
 * Shows three ways to switch between tabs: a button group whose owner decides on each selection,
 * whole layers with tabs, and a layer that brings its own buttons. Prefabs for the tab screen and
 * the small panels are entered in demoPrefabs while this module is evaluated, so they can be found
 * by path before a button asks for them. The run functions then connect each sample's nodes when
 * it loads. The list of names is shared by the button group and the panels of the last sample.
 */
import { byLanguage } from '@/core/text/byLanguage';
import { UIBase } from '@/ui/frame/base/uiBase';
import { gui } from '@/ui/frame/gui';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { Layout } from '@/engine/widgets/layout';
import { ETapButton } from '@/ui/controls/buttons/eTapButton';
import { ETapButtonGroup } from '@/ui/controls/buttons/eTapButtonGroup';
import { PfTurnLayer } from '@/ui/controls/tabs/pfTurnLayer';
import { TapScreen } from '@/ui/controls/tabs/tapScreen';
import { TextButton } from '@/ui/kit/buttons/button';
import { Panel } from '@/ui/kit/frames/panel';
import { Tab, tabLooks } from '@/ui/kit/buttons/tab';
import { Text } from '@/ui/kit/text/text';
import { demoPrefabs } from '../../demoPrefabs';
import { Column, Sample, type Samples } from '../sample';

/**
 * All four label the tab group, while the panels and buttons of the last sample take the first
 * three by index.
 */
const names = [
  byLanguage('道具', 'Items'),
  byLanguage('装备', 'Gear'),
  byLanguage('材料', 'Stuff'),
  byLanguage('未开启', 'Locked'),
];
/**
 * Index into names, so it must move along if the entries are reordered.
 */
const LOCKED = 3;

function group(node: Node): void {
  const taps = node.childByName('taps')!.getComponent(ETapButtonGroup)!;
  const label = node.find('panel/txt')!.getComponent(Label)!;
  taps.init({
    count: names.length,
    // Each button is a copy of one template without a text of its own, so its name is filled in
    // here by index.
    _onBtnInitialized: (button, index) => (button.childByName('txt')!.getComponent(Label)!.text = names[index]!),
    // The return value tells the group whether the selection is accepted. Index 3 shows a tip,
    // leaves the panel's text alone and returns false; index 1 writes its name into the panel and
    // returns true.
    _onStateChange(index) {
      if (index === LOCKED) gui.showTips(names[index]!);
      else label.text = names[index]!;
      return index !== LOCKED;
    },
  });
  // Has to follow init, which hands over the callbacks and the number of buttons.
  taps.onSelect(0);
}

/**
 * Each name serves twice, as the button's node name and as the layer to open, so the two must stay
 * equal. Both layers are asked to begin with idx 1 rather than the first tab.
 */
function openLayers(node: Node): void {
  for (const name of ['demoTapScreen', 'demoDialogTabs'])
    gui.onclick(node.childByName(name), () => gui.openLayer(name, { idx: 1 }), true);
}

// The key must be the layer's path, as the prefab loader looks here by path before it turns to the
// files. Icons and titles are two lists matched by index, so an added icon needs a title at the
// same place.
demoPrefabs['prefab/layer/demoTapScreen'] = (
  <TapScreen
    name="demoTapScreen"
    scene="dusk"
    pages={['meditation', 'dragon-head', 'mountains', 'crossed-swords', 'pagoda'].map((icon, index) => ({
      layerName: `pfEmpty${index}`,
      tid: [
        byLanguage('修炼', 'Train'),
        byLanguage('神魔', 'Cards'),
        byLanguage('万界', 'Worlds'),
        byLanguage('历练', 'Trials'),
        byLanguage('洞府', 'Cave'),
      ][index]!,
      btnSpf: [`ui:icon-${icon}`],
      asset: <node />,
    }))}
  />
);

/**
 * The panel is opened only after init has run; index 0 stands for the first entry of panels.
 */
function openPanel(node: Node): void {
  const layer = node.childByName('turn')!.getComponent(PfTurnLayer)!;
  layer.init();
  layer.openPanle(0);
}

/** Loaded when their button is first tapped. */
const panels = ['pfDemoPanel0', 'pfDemoPanel1', 'pfDemoPanel2'];
// The keys are built from the same list that PfTurnLayer gets as pfListName, so a name added there
// gets its prefab here. Its text comes from names at the same index.
panels.forEach((name, index) => {
  demoPrefabs[`prefab/node/${name}`] = (
    <node>
      <UIBase />
      <Panel width={560} height={130}>
        <Text text={names[index]!} />
      </Panel>
    </node>
  );
});

/**
 * The names in the markup are what group, openLayers, openPanel and ref look for, so both sides
 * change together. In the last sample the four lines stand at -240, -80, 80 and 240 and the three
 * buttons at -160, 0 and 160, which puts each button midway between two lines. Another panel would
 * need a further line and new offsets.
 */
export default {
  name: byLanguage('标签', 'Tabs'),
  icon: 'ui:icon-stone-tablet',
  page: (
    <Column>
      <Sample title="ETapButtonGroup" note={byLanguage('可拒绝选中', 'its owner may refuse')} height={330} run={group}>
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
      <Sample
        title="TapScreen · createDialogTap"
        note={byLanguage('整个界面', 'whole layers')}
        height={170}
        run={openLayers}
      >
        <TextButton name="demoTapScreen" text={byLanguage('界面', 'Screen')} x={-120} y={-20} />
        <TextButton name="demoDialogTabs" text={byLanguage('对话框', 'Dialog')} metal="jade" x={120} y={-20} />
      </Sample>
      <Sample
        title="PfTurnLayer"
        note={byLanguage('自带按钮的界面', 'a layer with buttons of its own')}
        height={330}
        run={openPanel}
      >
        <node name="turn" width={620} height={250} y={-24}>
          <PfTurnLayer
            btnLayout={ref('buttons')}
            btnShine={ref('shine')}
            lineParent={ref('lines')}
            lineSpriteFrames={['ui:bar-gold', 'ui:track']}
            panleParent={ref('panels')}
            pfListName={panels}
          />
          <node name="panels" y={40} />
          <node name="shine" width={150} height={64}>
            <Sprite frame="ui:row-on" />
          </node>
          <node name="lines" y={-84}>
            {[0, 1, 2, 3].map((at) => (
              <node x={at * 160 - 240} width={4} height={50}>
                <Sprite />
              </node>
            ))}
          </node>
          <node name="buttons" y={-84}>
            {panels.map((_name, at) => (
              <node x={at * 160 - 160} width={150} height={64}>
                <Text text={names[at]!} />
              </node>
            ))}
          </node>
        </node>
      </Sample>
    </Column>
  ),
} satisfies Samples;
