/*
 * Builds the buttons for a pill's details, with one set for a pill in the bag and another for a
 * worn one. Both start from shownPill and share the strengthen button. Callbacks made with
 * `closing` lead on to another screen, and taking off sends its request directly.
 */
import { gnet, gui, gutil_char } from '@/game';
import { fill } from '@/ui';
import { closing } from '@/items/detail/closingButtons';
import type { LyItemDetail2 } from '@/items/detail/lyItemDetail2';
import type { DetailButton } from '@/items/detail/pfItemDetailBtns';
import { EBagUseType } from '@/items/itemTypes';
import { uiLink } from '@/shell/links/uiLink';
import { SMCARD_PROTO } from '../../../cardProto';
import { addButtonRow, addSwapButtons } from '../../kit';
import { AWAKEN_STAR, BAPTIZE_STAR, isAtCap } from '../neiDanRules';
import { neiDanCanAwake, neiDanCanStrength } from '../ownPills';
import { shownPill } from './pillSections';

/**
 * The red tag needs a card, so a pill in the bag has none, even if it could be strengthened.
 */
function strengthenButton(detail: LyItemDetail2): DetailButton {
  const shown = shownPill(detail);
  const open = closing(detail, () => gui.openLayer('lyNeiDanStrength', shown));
  return {
    btnName: 'btnStrength',
    txt: gutil_char('NEI_DAN_STRENGTHEN'),
    redTag: !!shown.cardUid && neiDanCanStrength(shown.ndData),
    // At the cap a tap only shows a tip, and the strengthening layer is not opened.
    cb: () => (isAtCap(shown.ndData) ? gui.tidTip('LYNEIDAN_47') : open()),
  };
}

export function bagButtons(detail: LyItemDetail2): DetailButton[] {
  // The item's row decides on the equip button: it is active only for a jump effect, and
  // `effectPara` is then the number of the link to follow.
  const { effect, effectPara } = detail.xlsItem;
  const txt = gutil_char('LYITEMDETAIL_EQUIP');
  const cb = closing(detail, () => uiLink.goto(Number(effectPara)));
  return [{ btnName: 'btnEquip', txt, btnI: 1, active: effect === EBagUseType.JUMP, cb }, strengthenButton(detail)];
}

export function addWornButtons(detail: LyItemDetail2): void {
  const shown = shownPill(detail);
  const { cardUid = '', ndData: pill } = shown;
  const [awaken, baptize] = gutil_char<string[]>('LYNEIDAN_48');
  // Awakening and baptism share this callback and layer. Which button is active depends on the
  // star, and a pill of neither star gets neither button.
  const cb = closing(detail, () => gui.openLayer('lyNeiDanAwaken', shown));
  // The request names the card and the slot, not the pill's own id, as `type` is also the position
  // on the card.
  const takeOff = () => gnet.send(SMCARD_PROTO.NEIDAN_UNWEAR, { uniqueId: cardUid, type: pill.type });
  const change = () => gui.openLayer('lyNeiDanSelect', { cardUid, pos: pill.type });
  addButtonRow(
    detail,
    [
      strengthenButton(detail),
      {
        btnName: 'btnAwake',
        txt: awaken,
        btnI: 1,
        active: pill.star === AWAKEN_STAR,
        redTag: neiDanCanAwake(pill),
        cb,
      },
      { btnName: 'btnRecast', txt: baptize, btnI: 1, active: pill.star === BAPTIZE_STAR, cb },
    ],
    (row) => fill(row, { btnStrength: { grey: isAtCap(pill) } }),
  );
  addSwapButtons(detail, { btnName: 'btnUnequip', cb: takeOff }, { btnName: 'btnChange', cb: change });
}
