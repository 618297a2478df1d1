import { EXlsName, gd, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { Component, type ETapButtonGroup, type ETileListView, fill, ink, type Node, part, type TileNode } from '@/ui';
import { levelNameOf } from '@/player/levelName';
import { userMgr } from '@/player/userMgr';
import { getItemNameByID, getItemQualityByID } from '../../cells/itemLooks';
import { setItemInfo } from '../../cells/setItemInfo';
import { makeMgr } from '../makeMgr';
import { recipeOf } from '../makeRules';
import { EMakeType, type RecipeRow } from '../makeTypes';

const TYPE = EMakeType.LIAN_DAN;
/** Recipes from this id on make other things than cultivation pills. */
const FIRST_SPECIAL = 1000;

export const furnaceJob = () => makeMgr.getMakeData(TYPE) ?? {};
export const isLearned = ({ id }: RecipeRow): boolean => !!furnaceJob().tuZhiIds?.includes(id);
const isReached = ({ levelUnlock }: RecipeRow) => userMgr.lv >= levelUnlock;
const pillQuality = ({ product }: RecipeRow) => getItemQualityByID(product[0][0]);

/** The best cultivation recipe that the player can use, else the first other learned one, else the first. */
const preferred = (rows: readonly RecipeRow[]): RecipeRow =>
  rows.findLast((row) => row.id < FIRST_SPECIAL && isLearned(row) && isReached(row)) ??
  rows.find((row) => row.id > FIRST_SPECIAL && isLearned(row)) ??
  rows[0];

/** These two show a tip when they return true. */
function isBusy(): boolean {
  const { curTuZhiId, endTs = 0 } = furnaceJob();
  const word = gutil_char<string[]>('LYLDLQMain_11')[TYPE - 1];
  if (curTuZhiId) gui.showTips(sprintf_g(gd.sysTs >= endTs ? 'LYLDLQMain_13' : 'LYLDLQMain_12', word));
  return !!curTuZhiId;
}

function isAbovePlayer(level: number): boolean {
  if (userMgr.lv < level) gui.showTips(gutil_char('LYLDLQMain_6') + levelNameOf(level));
  return userMgr.lv < level;
}

/** The grades of recipes as a strip of tabs, over the recipes of the chosen grade. */
export class RecipeShelf extends Component {
  tabs!: ETapButtonGroup;
  list!: ETileListView<RecipeRow>;
  /** Undefined while the chosen grade offers nothing at the player's level. */
  selected: RecipeRow | undefined;

  private groups: RecipeRow[][] = [];
  private tabIdx = -1;
  private onSelect: () => void = () => undefined;

  /** Opens on the running job's recipe, or else on the highest grade within the player's reach. */
  open(onSelect: () => void): void {
    this.onSelect = onSelect;
    this.groups = Object.values(gxls.getter.getTempConfigByName(EXlsName.TEMP_MEDICINE_MAKE) ?? {}).map((rows) =>
      rows.toSorted((a, b) => pillQuality(a) - pillQuality(b)),
    );
    const running = recipeOf(TYPE, furnaceJob().curTuZhiId);
    const isStart = (row: RecipeRow) => (running ? row.id === running.id : isLearned(row) || isReached(row));
    const start = Math.max(
      0,
      this.groups.findLastIndex((rows) => rows.some(isStart)),
    );
    const names = this.groups.map(
      ([{ quality }]) => gutil_char<string[]>('LYLDLQMain_1')[quality - 1] + gutil_char('sameless_64'),
    );
    this.tabs.setTabs(names, (index) => this.tabIdx < 0 || this.tapTab(index), start);
    this.showTab(start, running);
  }

  refresh(): void {
    this.tabs.foreach((tab, index) => this.drawTab(tab, index));
    this.list.setRows(this.groups[this.tabIdx] ?? [], (cell, row) => this.drawRecipe(cell, row), { keepPos: true });
  }

  private tapTab(index: number): boolean {
    if (isBusy() || isAbovePlayer(Math.min(...this.groups[index].map(({ levelUnlock }) => levelUnlock)))) return false;
    this.showTab(index);
    return true;
  }

  private showTab(index: number, recipe = preferred(this.groups[index])): void {
    this.tabIdx = index;
    this.select(isReached(recipe) ? recipe : undefined);
    this.list.scroll_to(
      Math.max(
        0,
        this.groups[index].findIndex(({ id }) => id === recipe.id),
      ),
    );
  }

  private select(recipe: RecipeRow | undefined): void {
    this.selected = recipe;
    this.refresh();
    this.onSelect();
  }

  private drawTab(tab: Node, index: number): void {
    const rows = this.groups[index];
    const isOn = index === this.tabIdx;
    fill(tab, {
      face: { frame: isOn ? 'ui:row-on' : 'ui:row', dot: makeMgr.isRedPoint(TYPE, rows[0].quality) },
      txt: { color: isOn ? ink.gold : ink.text },
      learned: `(${rows.filter(isLearned).length}/${rows.length})`,
      lock: !rows.some(isReached),
    });
  }

  private drawRecipe(cell: TileNode, row: RecipeRow): void {
    const [[pill]] = row.product;
    const isOn = row.id === this.selected?.id;
    const click = () => {
      if (!isAbovePlayer(row.levelUnlock) && !isBusy() && !isOn) this.select(row);
    };
    setItemInfo({ item: part(cell, 'pfItem'), id: pill, cb: click });
    fill(cell, {
      '.': { click, frame: isOn ? 'ui:row-on' : 'ui:row', dot: makeMgr.isOneRP(row, userMgr.lv, furnaceJob(), TYPE) },
      pfItem: { grey: !isLearned(row) },
      name: { text: getItemNameByID(pill), color: isLearned(row) ? ink.text : ink.faint },
      lock: !isReached(row),
    });
  }
}

/** Keeps the tabs of a scrolling row on an arc that dips in the middle of the view. */
export class TabArc extends Component {
  override update(): void {
    const row = this.node.parent!;
    this.node.children[0].y = 30 * Math.min(1, ((row.x + this.node.x) / 258) ** 2) - 15;
  }
}
