import { EMgr, EXlsName, getTxt, gmgr, gutil_char, gxls, sprintf_g } from '@/game';
import { AttrListView, fill, type Node, part, type Skeleton, tween, UIBase } from '@/ui';
import { cardNameOf, cardRowOf } from '@/cards/cardValues';
import { ETemplateActivityId } from '@/core/constants/activities';
import { appointed, assistanceRow, type Attribute } from './assistTexts';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The id of the activity. */
    lyShenKaZhuLiLVUP: number | void;
  }
}

/** The aid has risen: the bonuses before and after. */
export class LyShenKaZhuLiLVUP extends UIBase {
  spine!: Skeleton;
  /** One for all cards, and one for each appointed card. */
  blocks!: Node[];

  override init(activityId: number | void): void {
    const id = activityId || ETemplateActivityId.SHEN_KA;
    const { trial } = gmgr.get(EMgr.TEMPLATEACTIVITY).getActivityInfoByActivityId(id);
    const level = Math.max(0, (trial?.buffLv ?? 0) - 1);
    const [before, after] = [assistanceRow(id, level), assistanceRow(id, level + 1)];
    fill(this, { before: level, after: level + 1 });
    this.spine.play('chuxianshengji|xunhuanshengji');
    const isKnown = !!before && !!after;
    const gains = isKnown ? appointed(after) : [];
    this.show(0, gutil_char('LYSHENKAZHULILVUP_0'), before?.allCardAttr, isKnown ? after.allCardAttr : undefined);
    [1, 2].forEach((index) => {
      const { card, attributes } = gains[index - 1] ?? {};
      const title = sprintf_g('LYSHENKAZHULILVUP_1', cardNameOf(card));
      this.show(index, title, appointed(before)[index - 1]?.attributes, attributes, card);
    });
  }

  private show(
    index: number,
    heading: string,
    before: readonly Attribute[] = [],
    after?: readonly Attribute[],
    card?: number,
  ): void {
    const block = this.blocks[index]!;
    block.active = !!after;
    if (!after) return;
    const { skill, lvTalent } = cardRowOf(card) ?? {};
    const name = getTxt(EXlsName.TXT_SKILL, gxls.getter.getByIdAndName(EXlsName.SKILL_BASE, skill)?.txtSkill);
    part(block, 'attrs', AttrListView).show(
      after.map(([attr, next], at) => ({ attr, value: before[at]?.[1] ?? 0, next })),
    );
    fill(block, {
      heading,
      skill: { show: !!card, text: `${name} ${sprintf_g('sameless_155', gxls.getter.xlxItem2Array(lvTalent).length)}` },
    });
  }

  override onDialogUiIn(): void {
    tween(this.spine.node)
      .to(0.2, { scale: 1.2 }, { easing: 'smooth' })
      .to(0.05, { scale: 1 }, { easing: 'smooth' })
      .start();
  }
}
