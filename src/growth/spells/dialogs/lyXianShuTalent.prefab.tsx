import { copyNode, fill, type Layers, part, UIBase } from '@/ui';
import { Heading, Layout, Panel, size, Text } from '@/ui/kit';
import { talentRows } from '../spellLooks';
import { xianShuMgr } from '../xianShuMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXianShuTalent: { id: number };
  }
}

/** The talents of one spell, green where they are unlocked. */
class LyXianShuTalent extends UIBase {
  override init({ id }: Layers['lyXianShuTalent']): void {
    const spell = xianShuMgr.getXianShuItem(id);
    const template = part(this, 'talent');
    for (const { label, text, isUnlocked } of spell ? talentRows(spell) : []) {
      const row = copyNode(template);
      const color = isUnlocked ? '#65c363' : '#AEAEAE';
      template.parent!.addChild(row);
      fill(row, { '.': true, label: { text: label, color }, effect: { text, color } });
    }
  }
}

export default (
  <node name="lyXianShuTalent">
    <LyXianShuTalent />
    <Panel ground="dialog" width={620}>
      <Layout type="column" spacingY={10} paddingTop={24} paddingBottom={28} />
      <Heading tid="LYXSDETAILS_1" />
      <Panel name="talent" ground="soft" width={572} height={96} active={false}>
        <Text name="label" x={-264} y={22} align="left" size={size.small} />
        <Text name="effect" x={-264} y={-16} align="left" width={528} height={38} />
      </Panel>
    </Panel>
  </node>
);
