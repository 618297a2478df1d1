/*
 * Shows the four groups of the last 32 or the bracket of the last four, with a line of text about
 * the contest's state. Choosing a tab goes through switchSaiCheng, which asks the server for a
 * bracket once and draws what is already there; the answer is stored and drawn when it arrives. A
 * reload clears the marks of both brackets, so that they are asked for again.
 */
import { convertSecondToTime5, gd, gnet, gutil_char, sprintf_g, today } from '@/game';
import { type ETapButtonGroup, fill, TapPage } from '@/ui';
import { xdzdMgr } from '../xdzdMgr';
import { EXdzdSaiCheng, type XdzdMatch, XdzdEvent, XdzdProto } from '../xdzdProto';
import { BRACKET, FINALS } from '../xdzdRules';
import type { Bracket } from './bracket';

const GROUPS = 4;
/**
 * These are the positions of the tabs in btnsSC and also the indexes into hasInits and datas.
 */
const [LAST_32, LAST_4] = [0, 1];

/** The brackets of the running contest or, until the next one begins, of the last. */
export class PfXDZDSaiCheng extends TapPage {
  btnsSC!: ETapButtonGroup;
  btns!: ETapButtonGroup;
  content32!: Bracket;
  content8!: Bracket;

  private tapIdx = -1;
  private tapIdx2 = -1;
  /** Whether each bracket has been asked for since the page was last opened. */
  private hasInits = [false, false];
  /**
   * Indexed by bracket and then by group; the last four have a single entry at 0.
   */
  private datas: { matches?: XdzdMatch[] }[][] = [[], []];

  override init(): void {
    this.on(XdzdEvent.GETFINALFIGHTS, ({ body, data }) => {
      // Stored by the answer's own finalNum, not by the open tab, so a late answer still lands in
      // its own bracket after a switch.
      this.datas[body.finalNum === BRACKET.finalNum ? LAST_32 : LAST_4] = data.fights ?? [];
      this.draw();
    });
    // The first event follows a reconnection.
    this.on([XdzdEvent.GET_INFO, XdzdEvent.GUESS_MATCH_STATE], this.reload);
    // The day of a contest begins with empty brackets.
    this.followTime(today, this.reload);
    // The text holds a countdown and is written anew each second.
    this.schedule(() => this.showDesc(), 1);
    this.showDesc();
    this.btns.setTabs(
      Array.from({ length: GROUPS }, (_, index) => sprintf_g('PFXDZDSAICHENG_5', index + 1)),
      (group) => this.switchSaiCheng(LAST_32, group),
    );
    // Set up after the group tabs, because this callback reads their selected index.
    this.btnsSC.setTabs([gutil_char('PFXDZDSAICHENG_3'), gutil_char('PFXDZDSAICHENG_4')], (bracket) =>
      this.switchSaiCheng(bracket, bracket === LAST_32 ? this.btns.selectIdx : 0),
    );
  }

  override onTap(): void {
    this.reload();
  }

  private reload(): void {
    this.hasInits = [false, false];
    // Forced, since the unchanged indexes would otherwise return early. The other bracket is asked
    // for when it is next chosen.
    this.switchSaiCheng(this.tapIdx, this.tapIdx2, true);
  }

  /** Shows a group of a bracket, and asks for the bracket when it is first shown. */
  switchSaiCheng(bracket: number, group: number, force = false): void {
    if (!force && bracket === this.tapIdx && group === this.tapIdx2) return;
    this.tapIdx = bracket;
    this.tapIdx2 = group;
    fill(this, { btns: bracket === LAST_32 });
    this.content32.node.active = bracket === LAST_32;
    this.content8.node.active = bracket === LAST_4;
    if (!this.hasInits[bracket]) {
      // Marked before the answer comes, so that switching between groups meanwhile sends no second
      // query; one answer brings all groups of the bracket.
      this.hasInits[bracket] = true;
      gnet.query(XdzdProto.GETFINALFIGHTS, { finalNum: bracket === LAST_32 ? BRACKET.finalNum : FINALS.finalNum });
    }
    this.draw();
  }

  private draw(): void {
    const page = this.tapIdx === LAST_4 ? this.content8 : this.content32;
    // A group without data is drawn from an empty list, which leaves lanterns in all places.
    page.show(this.datas[this.tapIdx]?.[this.tapIdx === LAST_4 ? 0 : this.tapIdx2]?.matches ?? []);
  }

  private showDesc(): void {
    const { fightStartTs, endTs } = xdzdMgr.openTs;
    // The times are in milliseconds: 90000 ahead gives 90 seconds, and a time already past gives
    // 0.
    const left = (ts: number) => convertSecondToTime5(Math.max(0, ts - gd.sysTs) / 1000);
    const texts = {
      [EXdzdSaiCheng.NODE]: '',
      [EXdzdSaiCheng.WAIT]: sprintf_g('PFXDZDSAICHENG_0', left(fightStartTs)),
      [EXdzdSaiCheng.RUNNING]: gutil_char('PFXDZDSAICHENG_1'),
      [EXdzdSaiCheng.FIGHT_END]: sprintf_g('PFXDZDSAICHENG_2', left(endTs)),
    };
    fill(this, { desc: texts[xdzdMgr.saiChengState] });
  }
}
