/*
 * Lists the talents of one spell under its picture and name. On opening, init looks up the spell
 * and adds one copied row to the panel for each of its talents; nothing is redrawn later. If the
 * id finds no spell, it stops before filling anything.
 */
import { copyNode, fill, type Layers, part, UIBase } from '@/ui';
import { Emblem, full, Heading, Layout, Panel, size, Sprite, Text, Title } from '@/ui/kit';
import { spellColor, spellIcon, talentRows } from '../spellLooks';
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
    if (!spell) return;
    fill(this, { picture: { frame: spellIcon(spell) }, spellName: { text: spell.name, color: spellColor(spell) } });
    // Serves as the pattern only: it stays inactive and is never filled itself.
    const template = part(this, 'talent');
    for (const { label, text, isUnlocked } of talentRows(spell)) {
      const row = copyNode(template);
      const color = isUnlocked ? '#65c363' : '#AEAEAE';
      // Adding the row to the template's parent puts it into the panel's column layout, so the
      // rows stack in the order of talentRows.
      template.parent!.addChild(row);
      // The '.' entry stands for the row itself, which is inactive like its template until this
      // turns it on.
      fill(row, {
        '.': true,
        lit: isUnlocked,
        mark: { frame: isUnlocked ? 'ui:icon-round-star.gold' : 'ui:icon-padlock' },
        label: { text: label, color },
        effect: { text, color },
      });
    }
  }
}

export default (
  <node name="lyXianShuTalent">
    <LyXianShuTalent />
    <Panel ground="dialog" width={620}>
      <Layout type="column" spacingY={10} paddingTop={24} paddingBottom={28} />
      <node width={572} height={290}>
        <Emblem color="#aab6ff" y={26} width={210}>
          <node name="picture" width={150} height={150}>
            <Sprite />
          </node>
        </Emblem>
        <Title name="spellName" y={-118} width={520} height={48} />
      </node>
      <Heading tid="LYXSDETAILS_1" />
      <Panel name="talent" ground="row" width={572} height={104} active={false}>
        <Panel name="lit" ground="rowOn" {...full} />
        <node name="mark" x={-238} width={52} height={52}>
          <Sprite />
        </node>
        <Text name="label" x={-192} y={22} align="left" size={size.small} />
        <Text name="effect" x={-192} y={-16} align="left" width={462} height={38} />
      </Panel>
    </Panel>
  </node>
);
