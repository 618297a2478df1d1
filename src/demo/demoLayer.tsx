/*
 * Provides the layers that the demo opens: one for each listed kind, a sheet in the common dialog
 * frame and a dialog with tabs. The prefabs are built and entered in demoPrefabs when the module
 * is evaluated, so importing it is enough to make them available by path. One list of kinds drives
 * the prefabs, the buttons inside them and the layer names, which keeps the three in step. From
 * each of these layers every other kind can be opened again.
 */
import { ref, type PrefabElement } from '@/engine/prefab/element';
import { UIBase } from '@/ui/frame/base/uiBase';
import { UIType } from '@/ui/frame/base/uiType';
import { createDialog } from '@/ui/frame/dialogs/frames';
import { gui } from '@/ui/frame/gui';
import { grayNodeState } from '@/ui/frame/helpers/grey';
import { setNodeRedPoint } from '@/ui/frame/helpers/redPoint';
import type { Node } from '@/engine/node';
import { Backdrop } from '@/ui/kit/scenery/backdrop';
import { SignButton, TextButton } from '@/ui/kit/buttons/button';
import { createDialogTap } from '@/ui/controls/tabs/pfDialogTap';
import { ink } from '@/ui/kit/ink';
import { Panel } from '@/ui/kit/frames/panel';
import { full } from '@/ui/kit/place';
import { Text, Title } from '@/ui/kit/text/text';
import { demoPrefabs } from './demoPrefabs';

/**
 * Declared as const so that KindName is the union of these exact names, each of which must also be
 * a key of UIType. The order decides where a panel stands and where its button sits.
 */
export const kinds = ['FULLSCREEN', 'NORMAL', 'NORMAL_BLOCK', 'INDEPEND', 'DIALOG', 'BLOCK', 'INDEPEND_DARK'] as const;
type KindName = (typeof kinds)[number];

/** A layer of some kind, from which all others can be opened. */
class DemoLayer extends UIBase {
  /**
   * A default only; layerOf sets the kind for each prefab.
   */
  kind: KindName = 'DIALOG';
  btnClose!: Node;

  /**
   * Read from kind at each access, so a single class can stand for all kinds.
   */
  override get uiType(): UIType {
    return UIType[this.kind];
  }

  override onInit(): void {
    gui.onclick(this.btnClose, () => gui.closeLayer(this), true);
    // The buttons carry the bare kind as their name and lie inside the panel, below this node's
    // direct children, hence search. The layer name adds the prefix under which the prefabs are
    // registered below.
    for (const kind of kinds) gui.onclick(this.node.search(kind), () => gui.openLayer(`lyDemo${kind}`), true);
  }
}

/**
 * Places are staggered so that layers opened on top of each other stay visible: place 0 is at y
 * 360 and x -20, place 4 at y -120 and x 0. The buttons fill rows of three, so index 6 starts the
 * third row at x -200 and y 60 - 2 * 72 = -84.
 */
const panelOf = (kind: KindName, place: number): PrefabElement => (
  <Panel ground="dialog" width={640} height={430} y={360 - place * 120} x={(place % 3) * 20 - 20}>
    <Title text={kind} top={28} />
    <SignButton name="btnClose" sign="close" top={12} right={12} />
    {kinds.map((name, index) => (
      <TextButton
        name={name}
        text={name}
        small
        metal="jade"
        width={190}
        x={(index % 3) * 200 - 200}
        y={60 - Math.floor(index / 3) * 72}
      />
    ))}
  </Panel>
);

/**
 * Only the full-screen kind fills the whole area and brings a backdrop; the others are just their
 * panel, with whatever lies below still in view.
 */
const layerOf = (kind: KindName, place: number): PrefabElement =>
  kind === 'FULLSCREEN' ? (
    <node {...full}>
      <DemoLayer kind={kind} btnClose={ref('btnClose')} />
      <Backdrop />
      {panelOf(kind, place)}
    </node>
  ) : (
    <node>
      <DemoLayer kind={kind} btnClose={ref('btnClose')} />
      {panelOf(kind, place)}
    </node>
  );

/** Content in the common dialog frame, with a title of the tables when the bag's row is there. */
class DemoSheet extends UIBase {
  content!: Node;

  /**
   * The buttons are looked up from content and not from the layer's node, so it does not matter
   * where the dialog frame places content. The mark takes either true or a number, and both forms
   * are shown.
   */
  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'TIP', effect: true });
    setNodeRedPoint(this.content.childByName('dot')!, true);
    setNodeRedPoint(this.content.childByName('number')!, 120);
    grayNodeState(this.content.childByName('grey'), true, true);
  }
}

/**
 * The places given after the spread win over those in full. The bottom of 110 leaves a strip free
 * for the three buttons.
 */
const sheet: PrefabElement = (
  <node>
    <DemoSheet content={ref('content')} />
    <node name="content" width={620} height={420}>
      <Panel ground="inset" {...full} left={20} right={20} top={0} bottom={110} />
      <TextButton name="dot" text="dot" bottom={12} x={-206} width={180} />
      <TextButton name="number" text="number" metal="jade" bottom={12} x={0} width={180} />
      <TextButton name="grey" text="grey" bottom={12} x={206} width={180} />
    </node>
  </node>
);

/** Three tabs in the common dialog frame, all with the same kind of page. */
class DemoTabs extends UIBase {
  content!: Node;

  override init(): void {
    const asset: PrefabElement = (
      <node {...full}>
        <Panel ground="inset" top={8} bottom={8} left={20} right={20}>
          <Text text="…" color={ink.dark} />
        </Panel>
      </node>
    );
    // One asset serves all three tabs, while layerName keeps them apart as pfDemoPage0 to
    // pfDemoPage2.
    const tapInfos = ['LYALERT_0', 'TIP', 'OK'].map((tid, index) => ({ layerName: `pfDemoPage${index}`, tid, asset }));
    createDialogTap({ content: this.content, host: this, tid: 'sameless_49', tapInfos, params: { idx: 1 } });
  }
}

/**
 * The content node is left empty, as init hands it to createDialogTap for the tabs.
 */
const tabs: PrefabElement = (
  <node>
    <DemoTabs content={ref('content')} />
    <node name="content" width={640} height={500} />
  </node>
);

// The path has to end in the very name given to gui.openLayer. The position in kinds is passed on
// as the place of the panel.
kinds.forEach((kind, place) => (demoPrefabs[`prefab/layer/lyDemo${kind}`] = layerOf(kind, place)));
demoPrefabs['prefab/layer/lyDemoSheet'] = sheet;
demoPrefabs['prefab/layer/demoDialogTabs'] = tabs;

declare module '@/ui/frame/base/layers' {
  // Adds the demo's layer names to the known ones, so that a name put together from a kind passes
  // the type check in openLayer.
  interface Layers extends Record<`lyDemo${keyof typeof UIType}`, unknown> {
    lyDemoSheet: void;
    demoDialogTabs: void;
    demoControls: void;
  }
}
