import { EXlsName, getTxt, headIconById, rowsOf, sprintf_g } from '@/game';
import { fill, type Node } from '@/ui';
import { additionalMgr } from '@/growth/additional/additionalMgr';
import { EHeadIconType } from '@/growth/additional/additionalTypes';
import { NewMark } from '@/growth/additional/newMarks';
import type { HeadIconRow } from '../playerRows';
import { userMgr } from '../userMgr';
import { type Look, LookPage } from './lookPage';

const STARTING_ICONS = [1001, 1002];
/** These text rows stand for the player's own name. */
const OWN_TEXTS = [1, 2];

export const headIconRows = (): HeadIconRow[] => rowsOf(EXlsName.HEAD_ICON);

export function describeIcon({ type, txtCard }: HeadIconRow): Pick<Look, 'name' | 'desc'> {
  const isClothes = type === EHeadIconType.CLOTHE_HEAD;
  const table = isClothes ? EXlsName.TXT_HEAD_ICON_CLOTHES : EXlsName.TXT_CARD;
  const name = OWN_TEXTS.includes(txtCard) ? userMgr.name : getTxt(table, txtCard);
  const desc = OWN_TEXTS.includes(txtCard)
    ? sprintf_g('LYSETTINGHEADMSG_FREE')
    : isClothes
      ? getTxt(EXlsName.TXT_HEAD_ICON_CLOTHES, txtCard, 'desc')
      : getTxt(EXlsName.TXT_CARD, txtCard, 'headDesc1');
  return { name: sprintf_g('LYSETTINGHEADICON_1', name), desc };
}

/** The head icons: first the owned ones in the order in which they were received, then the rest. */
export class PfSettingHeadIcon extends LookPage {
  protected readonly key = 'icon';
  protected readonly news: LookPage['news'] = { mark: NewMark.ICON, dot: 'pfMainUIRoot_pfSettingUser_pfSettingIcon' };
  protected override readonly greysLocked = true;

  protected get wornId(): number {
    return userMgr.getUserDataByKey('icon') ?? 0;
  }

  protected listLooks(): Look[] {
    const owned = [...STARTING_ICONS, ...additionalMgr.getHeadIcons()];
    const placeOf = ({ id }: HeadIconRow) => (owned.includes(id) ? owned.indexOf(id) : owned.length);
    return headIconRows()
      .toSorted((a, b) => placeOf(a) - placeOf(b))
      .map((row) => ({
        id: row.id,
        link: row.link,
        isLocked: !!row.para && !owned.includes(row.id),
        ...describeIcon(row),
      }));
  }

  protected drawPicture(picture: Node, id: number): void {
    fill(picture, { icon: { frame: headIconById(id) } });
  }

  protected wear(id: number) {
    return userMgr.setIcon(id);
  }
}
