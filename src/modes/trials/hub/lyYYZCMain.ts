/*
 * Draws the full-screen list of cross-server modes and decides which of them are listed, lit and
 * enterable. Rows come from the config table, pass the listing filter and are drawn one by one,
 * with the colour, red dot and entry check looked up in a local map by link id. A change of level,
 * a new day or a changed schedule rebuilds the whole list, so no cell keeps state of its own.
 */
import { EMgr, EXlsName, gd, getTxt, gmgr, gui, linkTextOf, rowsOf } from '@/game';
import { type ETileListView, fill, ink, part, type TileNode, UIBase, UIType } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { UserEvent } from '@/player/userEvents';
import { EUserDataType } from '@/player/userRecord';
import { conditionOf, linkRowOf } from '@/shell/links/linkTexts';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { RedPointStyle } from '@/ui/frame/helpers/redPoint';
import { EYyzcLinkId } from '../crossServerLinks';
import type { CrossServerRow } from '../trialRows';
import { getYFYKCloseTs } from './mineHours';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyYYZCMain: void;
  }
}

interface Mode {
  dot: RedPointName;
  color: string;
  /** Whether the mode stays off the list until its server day or its level is reached. */
  isHidden?: boolean;
  /** Whether the player can go in now; tells the reason if not. */
  isOpen?: () => boolean;
}

const modes: Record<number, Mode> = {
  [EYyzcLinkId.YUN_FU_YU_KUANG]: { dot: 'lyLLMain_lyYYZCMain_lyYFYKMian', color: '#7fe0bc', isOpen: checkYFYKOpen },
  [EYyzcLinkId.SHEN_YUAN_MO_YU]: {
    dot: 'lyLLMain_lyYYZCMain_lyShenYuanMain',
    color: '#8fe4ea',
    isHidden: true,
    isOpen: checkShenYuanOpen,
  },
  [EYyzcLinkId.JUE_ZHAN_JIU_XIAO]: { dot: 'lyLLMain_lyYYZCMain_lyJZJXMain', color: '#f3d89a' },
  [EYyzcLinkId.WAN_MENG_ZHENG_BA]: {
    dot: 'lyLLMain_lyYYZCMain_lyWMZBMain',
    color: '#f0a58f',
    isHidden: true,
    isOpen: () => gmgr.get(EMgr.WMZB)?.isOpen(true) ?? false,
  },
};

/**
 * Both ends count as closed. With a start of 22:00, a clock at 22:00:00.400 gives a start of
 * 22:00:00.400 as well, because the milliseconds are taken from the same clock; it is not below
 * the start, so the mines are already shut.
 */
function checkYFYKOpen(): boolean {
  const [start, end] = getYFYKCloseTs();
  if (gd.sysTs < start || gd.sysTs > end) return true;
  gui.tidTip('LYYFYKMAIN_21');
  return false;
}

/**
 * The link's own conditions come first, so the manager is asked only once they pass. A manager
 * that is not registered counts as closed.
 */
function checkShenYuanOpen(): boolean {
  return (
    uiLink.checkLink(EYyzcLinkId.SHEN_YUAN_MO_YU, true) &&
    (gmgr.get(EMgr.SHEN_YUAN)?.checkCanEnterShenYuan(true) ?? false)
  );
}

const layerOf = ({ linkId }: CrossServerRow) => linkRowOf(linkId)?.key ?? '';

/**
 * A hidden mode needs only one of day and level to be listed, whereas `drawMode` needs both to
 * light it. A mode whose day has come but whose level has not is therefore listed dark, with its
 * condition as the text.
 */
function isListed(row: CrossServerRow): boolean {
  if (!uiLink.isOffered(layerOf(row))) return false;
  return !modes[row.linkId]?.isHidden || uiLink.checkLinkForOpenDay(row.linkId) || uiLink.checkLinkForPoint(row.linkId);
}

/** The modes in which servers meet. Each is a moon on the water, and a closed one is dark. */
export class LyYYZCMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  list!: ETileListView<CrossServerRow>;

  override onInit(): void {
    this.on('activity-wmzb-notify-time-change', this.refresh);
    this.on(UserEvent.USERINFO_CHANGE, (keys) => void (keys.includes(EUserDataType.LV) && this.refresh()));
    // The server's daily refresh raises the event too, with data, and changes nothing here.
    this.on(TimeTriggerEvent.H_24, (data) => void (!data && this.refresh()));
    this.refresh();
  }

  private refresh(): void {
    // `drawMode` is handed over as a plain reference, which works because it does not use `this`.
    this.list.setRows(rowsOf(EXlsName.YI_YU_ZHAN_CHANG).filter(isListed), this.drawMode);
  }

  private drawMode(cell: TileNode, row: CrossServerRow): void {
    const { linkId, reward } = row;
    const mode = modes[linkId];
    const isOpen = uiLink.checkLinkForOpenDay(linkId) && uiLink.checkLinkForPoint(linkId);
    fill(cell, {
      '.': () => void (mode?.isOpen?.() !== false && uiLink.open(linkId)),
      moon: { color: isOpen ? mode?.color : '#5a6488' },
      glow: isOpen,
      art: { frame: `sprite/emblem/crossServer${linkId}`, grey: !isOpen },
      mode: { text: linkTextOf(linkId), color: isOpen ? ink.gold : ink.faint },
      lb: isOpen
        ? { text: getTxt(EXlsName.TXT_DESC, linkRowOf(linkId)?.txtDesc, 'source3'), color: ink.text }
        : { text: conditionOf(linkId), color: ink.alarm },
    });
    part(cell, 'rewards', GoodsRowView).show((reward?.[0] ?? []).map((id) => ({ id })));
    if (mode) redPointMgr.setRedPointNode(mode.dot, part(cell, 'moon'), [70, 70], RedPointStyle.big);
  }
}
