import { EXlsName, getTxt, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { fill, grayNodeState, type Node, part, showRows, UIBase, UIType } from '@/ui';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import type { RowOf } from '@/config/tables';
import { GoodsRowView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { EFanPaiType } from '../fanPai/fanPaiTypes';
import { miniMgr } from './miniGameMgr';
import { MiniGameEvent } from './miniGameProto';
import { ENewMiniGameType } from './miniGameTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyMiniGameMain: void;
  }
}

type Game = RowOf<'portableSpace'>;

const { DIAOYU, FANPAI, DATI } = ENewMiniGameType;
/** Each scroll shows the place in which its game is played. */
const PLACES = { [DIAOYU]: 'moonPond', [FANPAI]: 'nineCards', [DATI]: 'askingHall' };

/** The hub of the daily games: a painted scroll for each, with a lantern that burns while plays are left. */
export class LyMiniGameMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  scrolls!: Node;

  private games: Game[] = [];

  override init(): void {
    const isListed = ({ linkId }: Game) =>
      uiLink.check(linkId) || !!gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, linkId)?.showLocked;
    this.games = getConfigByFilter(EXlsName.PORTABLE_SPACE, isListed);
    this.on(MiniGameEvent.MINIGAME_NOTIFY_SSKJ, this.refresh);
    this.on(MiniGameEvent.START_FANPAI, () => this.enter(FANPAI));
    this.on(MiniGameEvent.START_QUESTION, () => this.enter(DATI));
    this.refresh();
  }

  private refresh(): void {
    showRows(this.scrolls, this.games, (scroll, game) => this.drawGame(scroll, game));
  }

  private drawGame(scroll: Node, { type, linkId, reward }: Game): void {
    const left = miniMgr.getRemainingTimes(type);
    const isRunning = miniMgr.isRunning(type);
    fill(scroll, {
      '.': { dot: left > 0, click: () => this.play(type, linkId) },
      picture: { frame: `sprite/landscape/${PLACES[type]}` },
      cards: type === FANPAI,
      title: getTxt(EXlsName.TXT_DESC, gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, linkId)?.txtDesc, 'name'),
      desc: isRunning ? gutil_char('DAILY_GAME_ON') : sprintf_g('LYMINIGAME_2', left),
      flame: left > 0 || isRunning,
    });
    part(scroll, 'goods', GoodsRowView).show((reward[0] ?? []).map((id) => [id, 0]));
    grayNodeState(scroll, !uiLink.check(linkId), true, false);
  }

  private play(type: ENewMiniGameType, linkId: number): void {
    if (this.isWaiting || !uiLink.check(linkId, true)) return;
    if (miniMgr.isRunning(type)) return this.enter(type);
    if (!miniMgr.getRemainingTimes(type)) return gui.tidTip('LYMINIGAME_0');
    if (!miniMgr.getGameDataByType(type)) return gui.tidTip('LYMINIGAME_1');
    if (type === DIAOYU) this.enter(type);
    else this.waitFor(type === FANPAI ? miniMgr.startFanPai() : miniMgr.startQuestion());
  }

  private enter(type: ENewMiniGameType): void {
    if (type === DIAOYU) gui.openLayer('lyMiniGameFish', { data: miniMgr.getGameDataByType(DIAOYU) });
    else if (type === DATI) gui.openLayer('lyMiniGameQuestion');
    else gui.openLayer('lyFanPai', { type: EFanPaiType.MINIGAME, data: miniMgr.getGameDataByType(FANPAI) });
  }
}
