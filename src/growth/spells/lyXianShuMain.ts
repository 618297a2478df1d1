/*
 * Shows the spells in a grid with their state, and the total power above it. Events about spells,
 * items, the player and points lead to refresh, which fetches the total again and redraws the
 * cards. A click on a card opens the spell's details.
 */
import { convertNum, EBtnShow, gui, gutil_char, isShowActiv, sprintf_g } from '@/game';
import { type ETileListView, fill, ink, type TileNode, UIBase, UIType } from '@/ui';
import { numToChn } from '@/core/text/chineseNumber';
import { BagEvent } from '@/items/bag/bagData';
import { UserEvent } from '@/player/userEvents';
import { PointEvent } from '@/shell/points/pointMgr';
import { spellColor, spellIcon } from './spellLooks';
import { levelsOf } from './spellRules';
import { XianShuEvent, XianShuStatus } from './spellTypes';
import { canAdvance, isLearned, type Spell, xianShuMgr } from './xianShuMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXianShuMain: unknown;
  }
}

/**
 * A spell that isn't ACTIVE gets the label at the index of its status, or an empty text if there
 * is none. For an ACTIVE one, star 2, level 3 and a star of 10 levels put 2, 3 and 10 into the
 * text, the 2 converted by numToChn.
 */
function progressText({ status, quality, star, lv }: Spell): string {
  if (status !== XianShuStatus.ACTIVE) return gutil_char<string[]>('LYXSMAIN_2')[status] ?? '';
  return sprintf_g('LYXSXIULIAN_2', numToChn(star), lv, levelsOf(quality, star).length);
}

/** All spells, with the power that the learned ones give. */
export class LyXianShuMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  grid!: ETileListView<Spell>;

  override init(): void {
    this.on([XianShuEvent.UNLOCK, XianShuEvent.LV_UP], this.refresh);
    // Items, player data and points can change without a spell event, and the dots on the cards
    // are set only by a redraw.
    this.on([BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE, PointEvent.CHANGE, PointEvent.DATA], this.refresh);
    fill(this, {
      btnOverview: () => gui.openLayer('lyXianShuOverview'),
      btnShenTong: { show: isShowActiv(EBtnShow.LYSTMAIN), click: () => gui.openLayer('lySTMain') },
    });
    this.refresh();
  }

  private refresh(): void {
    fill(this, { power: `${gutil_char('TREASURE_POWER')} ${convertNum(xianShuMgr.getXianShuTotalCe())}` });
    // Since events can cause a redraw while the player is browsing, keepPos is set so that the
    // grid stays where it was scrolled.
    this.grid.setRows(xianShuMgr.getAllXianShuItem(), this.drawSpell, { keepPos: true });
  }

  private drawSpell(cell: TileNode, spell: Spell): void {
    const learned = isLearned(spell);
    const color = learned ? spellColor(spell) : ink.faint;
    fill(cell, {
      '.': { dot: canAdvance(spell), click: () => gui.openLayer('lyXianShuDetails', { id: spell.id }) },
      glow: { show: learned, color },
      icon: { frame: spellIcon(spell), grey: !learned },
      name: { text: spell.name, color },
      state: { text: progressText(spell), color: spell.status === XianShuStatus.NOT_ACTIVE ? ink.good : ink.text },
    });
  }
}
