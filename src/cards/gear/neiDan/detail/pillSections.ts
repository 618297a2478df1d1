/** A pill's sections of the item details. A worn pill's card is `ext.cUid`. */
import { colorStr, gutil_char, sprintf_g } from '@/game';
import { ink, UIBase } from '@/ui';
import { attrLook } from '@/ui/kit';
import type { LyItemDetail2 } from '@/items/detail/lyItemDetail2';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import type { NeiDanEntry } from '../../gearTypes';
import { addNoteSection, attrText, lineIcon, storedAs } from '../../kit';
import {
  getNeiDanBaseAttr,
  getNeiDanBasicDataByItemId,
  getNeiDanSuitDataByType,
  neiDanParam,
  pillOfRow,
  randomAttrCount,
  randomPool,
} from '../neiDanRules';
import { type PillRef, wornPills } from '../ownPills';
import { mainLines, randomLines, skillDesc, suitName, suitSkillAt } from '../pillTexts';

/** The shown pill. One that is known only by its item id has what its row says. */
export function shownPill({ id, bagInfo, ext: { cUid } }: LyItemDetail2): PillRef {
  const row = getNeiDanBasicDataByItemId(id);
  // Stored fields come last, so they override those from the row. With no row for the id, only the
  // stored ones remain.
  const ndData = { ...(row && pillOfRow(row)), ...storedAs<NeiDanEntry>(bagInfo) };
  // `cUid` is accepted only as a string; anything else counts as a pill that no card wears.
  return { ndData, cardUid: typeof cUid === 'string' ? cUid : undefined };
}

export function addHeader(detail: LyItemDetail2): void {
  // Locking needs a stored pill with its own `_id`, so the button is hidden in the common view and
  // for a pill known only by its item id.
  const mayLock = detail.detailType !== ITEM_DETAIL_TYPE.COMMON && !!detail.bagInfo._id;
  detail.addSection('pfItemDetailBaseNeiDan', (node) =>
    node.getComponent(UIBase)?.init({ ...shownPill(detail), mayLock }),
  );
}

const iconOf = (attr: number | undefined) => lineIcon(attrLook(attr).icon);

/**
 * What a pill without rolled attributes could get: a faint line with the number of rolls, then the
 * whole pool. An empty pool gives no lines at all, not even the first.
 */
function poolLines(pill: NeiDanEntry): string[] {
  const pool = randomPool(pill).map(([attr, value]) => iconOf(attr) + attrText(attr, value));
  return pool.length ? [colorStr(sprintf_g('LYNEIDAN_65', randomAttrCount(pill)), ink.faint), ...pool] : [];
}

/**
 * Works out all lines first and then adds the sections. The set is counted on the card that wears
 * the pill, so the colours show what is in force there.
 */
export function addBody(detail: LyItemDetail2): void {
  const { ndData: pill, cardUid } = shownPill(detail);
  const suit = getNeiDanSuitDataByType(pill.suitType);
  const set = wornPills(cardUid).filter(({ suitType }) => suitType === pill.suitType);
  const inactive = detail.detailType === ITEM_DETAIL_TYPE.COMMON ? '' : gutil_char('LYNEIDAN_72');
  // A bonus is in force once enough pills of the suit are worn: with 3 worn, the bonus for 2
  // pieces is green and the one for 4 is faint, with the inactive suffix outside the common view.
  const bonuses = (suit?.suitAttr ?? []).map(([pieces, attr, value]) => {
    const line = `${suitName(suit)} ${sprintf_g('LYNEIDAN_60', pieces, attrText(attr, value))}`;
    return pieces <= set.length ? colorStr(line, ink.good) : colorStr(line + inactive, ink.faint);
  });
  // The set must be complete and this pill's star must be its lowest. In a full set whose lowest
  // star is 4, a pill of 5 stars shows its suit skill faint and one of 4 stars shows it green.
  const hasSuitSkill =
    set.length === neiDanParam('neiDanNum') && Math.min(...set.map(({ star }) => star)) === pill.star;
  const suitSkill = colorStr(skillDesc(suitSkillAt(suit, pill.star)), hasSuitSkill ? ink.good : ink.faint);
  // Icons are matched to lines by index, so mainLines must keep the order of getNeiDanBaseAttr and
  // give no more lines than it has entries. The random lines below depend on `attrs` in the same
  // way.
  const main = mainLines(pill).map((line, index) => iconOf(getNeiDanBaseAttr(pill)[index][0]) + line);
  const random = randomLines(pill).map((line, index) => iconOf(pill.attrs?.[index].id) + line);

  addNoteSection(detail, 'NEI_DAN_MAIN', main);
  // The test is whether `attrs` exists, so an empty array counts as rolled and does not bring up
  // the pool.
  addNoteSection(detail, 'NEI_DAN_RANDOM', pill.attrs ? random : poolLines(pill));
  addNoteSection(detail, 'NEI_DAN_PEERLESS', pill.skill ? [skillDesc(pill.skill)] : []);
  addNoteSection(detail, 'NEI_DAN_SUIT', bonuses);
  addNoteSection(detail, 'NEI_DAN_SUIT_SKILL', suit ? [suitSkill] : []);
}
