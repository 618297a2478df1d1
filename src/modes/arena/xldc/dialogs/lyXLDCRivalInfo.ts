/*
 * Shows a ladder player with his teams, either to challenge him or only to look. The whole rival
 * record comes in with the options; init draws the head and texts from it, and showTeam draws each
 * panel. A hidden team still shows how many cards it has, but neither which they are nor its
 * power. The button passes the same record on to the screen that readies the fight.
 */
import { convertNum, gui, gutil_char, sprintf_g } from '@/game';
import { createDialog, fill, type Node, part, UIBase } from '@/ui';
import { setInfoLittleCard } from '@/cards/cells';
import { numToChn } from '@/core/text/chineseNumber';
import { PfChengHaoItem, PfHeadInfo } from '@/player/head';
import type { XldcRival } from '../xldcProto';
import { isHiddenTeam } from '../xldcRules';

interface Options {
  info: XldcRival;
  /** Only to look: without the challenge. */
  isShowInfo?: boolean;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXLDCRivalInfo: Options;
  }
}

/** The room that the button takes. */
const FOOT = 92;

/** A player of the ladder with his three teams. */
export class LyXLDCRivalInfo extends UIBase {
  content!: Node;

  override init({ info, isShowInfo = false }: Options): void {
    // Without the button the content shrinks from 790 to 698, which still holds the last panel,
    // ending at 680. This is done before createDialog gets the node.
    if (isShowInfo) this.content.height -= FOOT;
    createDialog({ content: this.content, host: this, tid: 'LYXLDC_13' });
    const { userInfo = {}, score = 0, teams = [] } = info;
    part(this, 'pfHeadInfo', PfHeadInfo).init(userInfo);
    part(this, 'pfChengHaoItem', PfChengHaoItem).reset(userInfo.title);
    fill(this, {
      playerName: sprintf_g('LYXLDC_15', userInfo.name ?? ''),
      score: sprintf_g('LYXLDC_16', score),
      sect: sprintf_g('LYXLDC_17', userInfo.jmName || gutil_char('LYXLDC_30')),
      btnChallenge: { show: !isShowInfo, click: () => this.challenge(info) },
    });
    // The index counts the team panels alone, not all children. A team missing from the record is
    // drawn with power 0 and no cards.
    this.content.children
      .filter(({ name }) => name === 'team')
      .forEach((row, index) => this.showTeam(row, teams[index] ?? {}, index, isHiddenTeam(info.rank, index)));
  }

  private showTeam(
    row: Node,
    { ce = 0, formations = [] }: NonNullable<XldcRival['teams']>[number],
    index: number,
    isHidden: boolean,
  ): void {
    fill(row, { index: sprintf_g('LYXLDC_31', numToChn(index + 1)), power: isHidden ? '????' : convertNum(ce) });
    row.children
      .filter(({ name }) => name === 'card')
      .forEach((cell, place) => {
        const card = formations[place];
        cell.active = !!card;
        if (!card) return;
        fill(cell, { pfLittleCard: !isHidden, unknown: isHidden });
        // A hidden card is never filled in, only covered.
        if (!isHidden) setInfoLittleCard(part(cell, 'pfLittleCard'), { ...card, id: card.id ?? 0 });
      });
  }

  private challenge(pkInfo: XldcRival): void {
    gui.openLayer('lyXLDCFightReady', { pkInfo });
    gui.closeLayer(this);
  }
}
