import { EXlsName, getTxt, gxls } from '@/game';
import { fill } from '@/ui';
import { full, ink, type Place, type PrefabChildren, Sprite, Text } from '@/ui/kit';
import type { Whole } from '@/ui/frame/helpers/parts';
import { figureOf } from './duelCards';
import type { DuelCard as DuelCardD, DuelCardRow } from './duelTypes';

/** The size that the card's parts are laid out for. It is always shown smaller. */
export const [CARD_WIDTH, CARD_HEIGHT] = [460, 600];
const SKILLS = [0, 1];
/** The figures keep off the edges, so that those of neighbouring cards don't read as one number. */
const NUMBERS = [
  [0, 228],
  [-142, 56],
  [0, -228],
  [142, 56],
] as const;

/** The card of a row, with the numbers, the owner and the skills that it has in a duel if `cardD` is given. */
export function setTDCardInfo(node: Whole, info: Partial<DuelCardRow> | undefined, cardD?: DuelCardD): void {
  const row = info ?? cardD?.cardInfo ?? {};
  const printed = figureOf(row);
  const nums = cardD?.nums ?? printed;
  const ids = gxls.getter.xlxItem2Array(row.skill);
  fill(node, {
    ground: { frame: `tidemarkPai:${cardD ? `${cardD.isSelf ? 'self' : 'enemy'}CardBg` : `campBg${row.camp ?? 1}`}` },
    art: { frame: row.icon ? `tidemarkCard:${row.icon}` : null },
    quality: { frame: row.quality ? `tidemarkPai:quality${row.quality}` : null },
  });
  NUMBERS.forEach((_, side) => {
    const num = nums[side] ?? 0;
    const change = num - (printed[side] ?? 0);
    const color = change > 0 ? ink.good : change < 0 ? '#ff9a86' : '#ffffff';
    fill(node, { [`num${side}`]: { text: Math.max(0, num), color } });
  });
  for (const index of SKILLS) {
    const skill = gxls.getter.getByIdAndName(EXlsName.TIDEMARK_CARD_SKILL, ids[index] ?? 0);
    const isShown = !!skill && !cardD?.skillData.skillDs[index]?.hide;
    const name = isShown ? getTxt(EXlsName.TXT_TIDEMARK_CARD, skill.txtTidemarkCard) : '';
    fill(node, { [`skill${index}`]: { show: isShown, text: name } });
  }
}

/** What the card's skills do, in one text. */
export const skillsOf = ({ skill }: Partial<DuelCardRow>): string =>
  gxls.getter
    .xlxItem2Array(skill)
    .map((id) => gxls.getter.getByIdAndName(EXlsName.TIDEMARK_CARD_SKILL, id)?.txtTidemarkCard)
    .map((id) => `${getTxt(EXlsName.TXT_TIDEMARK_CARD, id)}: ${getTxt(EXlsName.TXT_TIDEMARK_CARD, id, 'desc')}`)
    .join('\n');

/** A duel card, which `setTDCardInfo` fills. */
export const DuelCard = ({ children, ...place }: Place & { children?: PrefabChildren }) => (
  <node name="card" width={CARD_WIDTH} height={CARD_HEIGHT} {...place}>
    <node name="ground" {...full}>
      <Sprite />
    </node>
    <node name="art" y={44} width={250} height={300}>
      <Sprite />
    </node>
    <node name="quality" {...full}>
      <Sprite />
    </node>
    {SKILLS.map((index) => (
      <node name={`skill${index}`} y={-108 + index * 74} width={290} height={70} active={false}>
        <Sprite frame="ui:white" color="#0b1210" alpha={175} />
        <Text name="txt" width={276} height={70} size={64} color={ink.gold} />
      </node>
    ))}
    {NUMBERS.map(([x, y], side) => (
      <Text name={`num${side}`} x={x} y={y} size={112} bold outline={12} outlineColor={ink.rim} />
    ))}
    {children}
  </node>
);
