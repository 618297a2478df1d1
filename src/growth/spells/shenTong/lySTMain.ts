import { convertNum, EXlsName, getNumById, getTxt, gutil_char, gxls, sprintf_g } from '@/game';
import { copyNode, fill, type Node, part, UIBase, UIType } from '@/ui';
import { getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { userMgr } from '@/player/userMgr';
import { uiLink } from '@/shell/links/uiLink';
import { composeNeed } from '../../treasures/treasureRules';
import { type ShenTongRow, ShenTongStatus } from '../spellTypes';
import { BY_LEVEL, PfSTItem, PfSTTitle, PfSTXiuLianLvItem } from './shenTongCells';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySTMain: void;
  }
}

/** Shows as many children as there are entries, copying the first where needed. */
function eachCell<Entry>(row: Node, entries: readonly Entry[], draw: (cell: Node, entry: Entry) => void): void {
  while (row.children.length < entries.length) row.addChild(copyNode(row.children[0]!));
  row.children.forEach((cell, index) => {
    cell.active = index < entries.length;
    if (cell.active) draw(cell, entries[index]!);
  });
}

/** The catalogue of divine powers. The server has no request to comprehend one, so this screen only shows them. */
export class LySTMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  override init(): void {
    fill(this, { btnSmelt: () => void uiLink.open('lySTRongLian') });
    const rows = Object.values(gxls.getter.getConfigByName(EXlsName.SHEN_TONG) ?? {});
    gutil_char<string[]>('LYSTMAIN_1').forEach((txt, section) => {
      part(this, `title${section}`, PfSTTitle).init({ txt });
      const powers = rows.filter(({ type }) => (type === BY_LEVEL) === (section === 0));
      eachCell(part(this, `powers${section}`), powers, (cell, row) => {
        const state = { lv: 0, mode: 'shenTong', status: ShenTongStatus.WEILINGWU };
        part(cell, '.', PfSTItem).init({ ...row, ...state, cb: () => this.select(row) });
      });
    });
    if (rows[0]) this.select(rows[0]);
  }

  private select({ id, name, fragmentId, maxLevel, maxStar = 0 }: ShenTongRow): void {
    fill(this, {
      picture: { frame: getItemSpriteFrameById(fragmentId) },
      powerName: getTxt(EXlsName.TXT_ITEM, name),
      desc: getTxt(EXlsName.TXT_ITEM, name, 'desc'),
      held: sprintf_g('LYSTMAIN_2', convertNum(userMgr.shenTong), getNumById(fragmentId), composeNeed(fragmentId)),
    });
    const levels = Array.from({ length: maxLevel ?? maxStar }, (_, index) => index + 1);
    eachCell(part(this, 'levels'), levels, (cell, lv) => part(cell, '.', PfSTXiuLianLvItem).init({ id, lv, idx: 1 }));
  }
}
