import { EXlsName, gui, gutil_char, gxls } from '@/game';
import { Component, fill, part } from '@/ui';
import { type Place, Rich, size, Sprite, Stars, Text, Title, ink } from '@/ui/kit';
import { productStars2 } from '@/ui/frame/helpers/stars';
import { extSkillText } from '../../../cardValues';
import { gouYuSkillKeys } from '../gouYuRules';
import { CATEGORY_ICONS } from '../magatamaTexts';

/** One of the three skills of a row of GOU_YU_SKILL. */
export interface PairSkillId {
  xlsId: number;
  id: number;
}

export const pairRowOf = (xlsId: number) => gxls.getter.getByIdAndName(EXlsName.GOU_YU_SKILL, xlsId);

/** The name colours, in the order of `gouYuSkillKeys`. */
const NAME_COLORS = ['#8fe0b0', '#c9a6ff', '#ffc46b'];

export class PairSkillView extends Component {
  /** Whether a tap on the icon opens the skill's details. */
  explains = true;

  show(skill: PairSkillId): void {
    const [row, text] = [pairRowOf(skill.xlsId), extSkillText(skill.id)];
    if (!row) return console.error('please check id of GouYu ：', skill);
    productStars2(part(this, 'stars'), row.star);
    fill(this, {
      icon: {
        frame: `skill:${text?.icon}`,
        click: this.explains ? () => gui.openLayer('lySkillDetailGouYu', { ext: skill }) : undefined,
      },
      tag: { frame: CATEGORY_ICONS[row.show ?? 0] },
      tName: { text: text?.name, color: NAME_COLORS[gouYuSkillKeys.findIndex((key) => row[key] === skill.id)] },
      kinds: row.active[0].map((kind) => gutil_char<string[]>('PFSKILLDETAILGOUYU_0')[kind]).join(' + '),
      desc: text?._desc ?? '',
    });
  }
}

/** A pair's skill with its stars and the two kinds that grant it, 560 units wide. */
export const PairSkill = ({ explains = true, ...place }: Place & { explains?: boolean }) => (
  <node name="skill" width={560} height={128} {...place}>
    <PairSkillView explains={explains} />
    <node name="icon" x={-226} y={8} width={96} height={96}>
      <Sprite />
    </node>
    <node name="tag" x={-264} y={46} width={32} height={32}>
      <Sprite />
    </node>
    <Stars x={-226} y={-46} star={24} />
    <Title name="tName" x={-160} y={36} align="left" width={250} height={44} size={size.heading} />
    <Text name="kinds" x={276} y={36} align="right" width={170} height={30} size={size.small} color={ink.faint} />
    <Rich name="desc" x={-160} y={-22} align="left" width={436} height={64} size={size.small} />
  </node>
);
