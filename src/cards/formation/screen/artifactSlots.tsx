/*
 * Shows a column of artifact slots beside the formation, each one locked, free or filled with the
 * icon of the worn artifact's skill. The config's limits decide how many cells there are and from
 * which level a tap opens the set-up layer. The cells are drawn at the start and again after each
 * wear event.
 */
import { EXlsName, getTxt, gui, gxls, sprintf_g } from '@/game';
import { levelNameOf } from '@/player/levelName';
import { fill, type Node, showRows, UIBase } from '@/ui';
import { Layout, type Place, Sprite } from '@/ui/kit';
import { shenQiMgr } from '@/growth/shenQi/shenQiMgr';
import { ShenQiEvent } from '@/growth/shenQi/shenQiTypes';
import { userMgr } from '@/player/userMgr';

/**
 * Goes from the artifact's row to the first of its `equipSkill` items, then to that skill's text
 * row, which names the icon. A gap on the way gives null, as for an empty slot.
 */
function skillIconOf(artifact: number | undefined): string | null {
  const { getter } = gxls;
  const [skill] = getter.xlxItem2Array(getter.getByIdAndName(EXlsName.SHEN_QI, artifact)?.equipSkill);
  const icon = skill && getTxt(EXlsName.TXT_SKILL, getter.getByIdAndName(EXlsName.SKILL_BASE, skill)?.txtSkill, 'icon');
  return icon ? `skill:${icon}` : null;
}

function openSetUp(level: number): void {
  const levelName = levelNameOf(level);
  if (userMgr.lv >= level) gui.openLayer('lyBQPeiZhi');
  else gui.showTips(sprintf_g('PFBQMAIN_6', levelName));
}

/** The artifacts that the player takes into battle, one cell for each slot. */
export class ArtifactSlotsView extends UIBase {
  override start(): void {
    this.on(ShenQiEvent.WEAR, () => {
      this.skillItemInitShow();
      // Wearing happens on another layer too, so the tip waits until the formation screen is on
      // top.
      if (gui.isTopLayer('lyFormationMain')) gui.tidTip('PFBQMAIN_12');
    });
    this.skillItemInitShow();
  }

  private skillItemInitShow(): void {
    const { node } = this;
    const limits = gxls.getter.getGlobalParamById('shenQiLimit') ?? [];
    // The second item of a limit is the level; the row's index serves as the slot number.
    showRows(node, limits, (cell, [, level], slot) => this.sqItemSetter(cell, slot, level));
  }

  private sqItemSetter(cell: Node, slot: number, level: number): void {
    const isOpen = shenQiMgr.getSlotOpenState(slot);
    // A closed slot counts as empty, so `lock` and `add` can't show together.
    const worn = isOpen ? shenQiMgr.getOneSlotData(slot) : undefined;
    fill(cell, {
      lock: !isOpen,
      add: isOpen && !worn,
      icon: { frame: skillIconOf(worn?.id) },
      '.': () => openSetUp(level),
    });
  }
}

export const ArtifactSlots = (place: Place) => (
  <node name="artifacts" width={80} {...place}>
    <ArtifactSlotsView />
    <Layout type="column" spacingY={18} />
    <node name="artifact" width={80} height={80}>
      <Sprite frame="ui:round" />
      <node name="icon" width={66} height={66}>
        <Sprite />
      </node>
      <node name="add" width={36} height={36}>
        <Sprite frame="ui:sign-plus" />
      </node>
      <node name="lock" width={36} height={36}>
        <Sprite frame="ui:sign-lock" />
      </node>
    </node>
  </node>
);
