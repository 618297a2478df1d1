/*
 * Shows one spell in a dialog and offers the next step: unlocking it, or going on to practise it.
 * refresh reads the spell anew by its id and redraws the content, choosing between attributes and
 * conditions with costs by whether the spell is learned. It runs at opening and again on events
 * about unlocking, the bag and points, so an unlock turns the open dialog from one variant into
 * the other.
 */
import { convertNum, gui, gutil_char, gxls, isItemsEnough } from '@/game';
import { AttrListView, createDialog, type ETileListView, fill, type Layers, part, type TileNode, UIBase } from '@/ui';
import { input } from '@/engine/input/input';
import { BagEvent } from '@/items/bag/bagData';
import { CostLineView } from '@/items/kit';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import { uiLink } from '@/shell/links/uiLink';
import { gainLines } from '../../treasures/treasureLooks';
import { spellIcon, talentRows } from '../spellLooks';
import { XianShuEvent, XianShuStatus } from '../spellTypes';
import { canAdvance, isLearned, type Spell, xianShuMgr } from '../xianShuMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXianShuDetails: { id: number };
  }
}

const colorOf = (isMet: boolean) => (isMet ? '#0f7b34' : '#644E3D');

/** One spell: its talents, and either its attributes or what it takes to learn it. */
export class LyXianShuDetails extends UIBase {
  talents!: ETileListView<ReturnType<typeof talentRows>[number]>;
  conditions!: ETileListView<Spell['limit'][number]>;
  private id = 0;

  override init({ id }: Layers['lyXianShuDetails']): void {
    this.id = id;
    createDialog({ content: part(this, 'content'), host: this, tid: 'LYXSDETAILS_0' });
    this.on([XianShuEvent.UNLOCK, BagEvent.BAG_CHANGE, PointEvent.CHANGE, PointEvent.DATA], this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const spell = xianShuMgr.getXianShuItem(this.id);
    if (!spell) return;
    const learned = isLearned(spell);
    const dot = canAdvance(spell);
    fill(this, {
      picture: { frame: spellIcon(spell), grey: !learned },
      spellName: spell.name,
      decs: spell.decs,
      tag: { show: spell.status !== XianShuStatus.ACTIVE, text: tagOf(spell) },
      power: learned ? `${gutil_char('TREASURE_POWER')} ${convertNum(xianShuMgr.getXianShuCe(spell.id))}` : '',
      caption: { tid: learned ? 'LYSQLBUPSTARRESULT_0' : 'LYXSDETAILS_4' },
      attrs: learned,
      conditions: !learned,
      cost: !learned,
      btnUnlock: { show: !learned, grey: !dot, dot, click: () => this.unlock(spell) },
      btnGo: { show: learned, dot, click: () => this.practise() },
    });
    this.talents.setRows(talentRows(spell), (cell, { label, text, isUnlocked }) =>
      fill(cell, { txt: { text: label + text, color: colorOf(isUnlocked) } }),
    );
    if (learned) {
      // A list of just this spell makes the getter add up its attributes alone.
      part(this, 'attrs', AttrListView).show(gainLines(gxls.getter.getAllXianShuBaseAttr({ actList: [spell] })));
    } else {
      this.conditions.setRows(spell.limit, this.drawCondition);
      part(this, 'cost', CostLineView).show(spell.spend);
    }
  }

  private drawCondition(cell: TileNode, [point, target]: Spell['limit'][number]): void {
    const isMet = pointMgr.check(point, target);
    const link = pointMgr.linkOf(point);
    // Progress values such as 3 and 5 are joined to 3/5. A met condition gets the mark, and an
    // unmet one the jump button if its point has a link.
    fill(cell, {
      need: { text: pointMgr.getPointTxtByType(point, target), color: colorOf(isMet) },
      count: { text: pointMgr.progress(point, target).join('/'), color: colorOf(isMet) },
      met: isMet,
      btnJump: { show: !isMet && !!link, click: () => link && uiLink.goto(link) },
    });
  }

  /**
   * A spell that is still UNDONE is refused before its costs are looked at, so a player who also
   * lacks items gets one tip, not two. While a request is waiting for its reply, a further click
   * sends nothing.
   */
  private unlock({ id, status, spend }: Spell): void {
    if (status === XianShuStatus.UNDONE) return gui.tidTip('LYXSDETAILS_6');
    if (!isItemsEnough(spend)) return gui.tidTip('sameless_121');
    // The same button now leads on to practising, and a double click must not close what has been learnt unseen.
    if (!this.isWaiting) this.waitFor(xianShuMgr.xianShuUnLock(id), () => input.cover());
  }

  private practise(): void {
    gui.closeLayer(this);
    gui.openLayer('lyXianShuXiuLian', { id: this.id });
  }
}

/**
 * For a learned spell this takes the label of PERFECT without looking at the status: refresh hides
 * the tag while the spell is ACTIVE, so the text isn't seen then.
 */
const tagOf = (spell: Spell) =>
  isLearned(spell) ? gutil_char<string[]>('LYXSMAIN_2')[XianShuStatus.PERFECT] : gutil_char('LYXSDETAILS_9');
