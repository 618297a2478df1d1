import { EXlsName, gutil_char, linkTextOf, rowsOf, sprintf_g } from '@/game';
import { levelNameOf } from '@/player/levelName';
import { type ETileListView, fill, type TileNode, UIBase, UIType } from '@/ui';
import type { BigLevelRow } from '@/player/playerRows';
import { userMgr } from '@/player/userMgr';
import { baseGainOf } from '../cultivation/cultivationRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLvShow: void;
  }
}

/** The path through all realms, with what each of them allows and opens. */
export class LyLvShow extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  list!: ETileListView<BigLevelRow>;

  override init(): void {
    const realms = rowsOf(EXlsName.BIG_LEVEL);
    this.list.setRows(realms, drawRealm);
    // The list opens on the player's realm, with the one before it above.
    this.list.scroll_to(Math.max(0, realms.findIndex(({ id }) => id === userMgr.bigLv) - 1));
  }
}

function drawRealm(cell: TileNode, { id, cardLimit, xiuWeiDanLimit, txtLevelPreview }: BigLevelRow): void {
  const opened = (txtLevelPreview?.[0] ?? []).map((link) => linkTextOf(link)).join(gutil_char('LYLVSHOW_2'));
  fill(cell, {
    plate: { frame: id === userMgr.bigLv ? 'ui:plate-lit' : 'ui:plate' },
    orb: { frame: id > userMgr.bigLv ? 'ui:round' : 'ui:round-on' },
    passed: id < userMgr.bigLv,
    here: id === userMgr.bigLv,
    lock: id > userMgr.bigLv,
    name: levelNameOf(id, 'state'),
    levels: sprintf_g('LYLVSHOW_10', id - 9, id),
    limits: sprintf_g('LYLVSHOW_0', cardLimit, xiuWeiDanLimit),
    speed: sprintf_g('LYLVSHOW_11', baseGainOf(id - 9), baseGainOf(id)),
    opens: opened && sprintf_g('LYLVSHOW_1', opened),
  });
}
