/*
 * Runs the refining page, where a tab chooses the kind of equipment, a grid cell the compound, and
 * the picker how often to make it. Tabs and cells lead through select to refresh, which redraws
 * dots, grid and picker and ends in drawPreview; a moved slider calls drawPreview alone. Requests
 * leave from compound and compoundAll. The reply comes back as an event that strikes the anvil,
 * while MakeManager shows the reward.
 */
import { getNumById, gnet, gui, gutil_char, gxls, qualityColorHex } from '@/game';
import { formatColor } from '@/core/text/richText';
import { UserEvent } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import {
  type CountSliderView,
  type ETapButtonGroup,
  type ETileListView,
  fill,
  part,
  setNodeRedPoint,
  TapPage,
  type TileNode,
} from '@/ui';
import { AccountEvent } from '@/startup/account/accountEvents';
import { BagEvent } from '../../bag/bagData';
import { bagMgr } from '../../bag/bagMgr';
import { getItemNameByID, getItemQualityByID } from '../../cells/itemLooks';
import { setItemInfo } from '../../cells/setItemInfo';
import type { CostLineView } from '../../kit/costLine';
import '../makeAccessor';
import { canCompound } from '../makeMgr';
import { type CompoundRow, MakeEvent, MakeProto } from '../makeTypes';
import type { Anvil } from './anvil';

/** The result is at least 1, so that the page can show what one compound lacks. */
const mostOf = ({ needEquip, num, spend = [] }: CompoundRow) =>
  Math.max(1, Math.min(...[[needEquip, num], ...spend].map(([id, each]) => Math.floor(getNumById(id) / each))));

/** The refining page: equal pieces of equipment are compounded into a better one. */
export class PfMakeLianQi extends TapPage {
  tabs!: ETapButtonGroup;
  grid!: ETileListView<CompoundRow>;
  picker!: CountSliderView;
  cost!: CostLineView;
  anvil!: Anvil;

  /**
   * The open tab's equipment type, counted from 1, while tab indexes count from 0.
   */
  private kind = 1;
  /**
   * Undefined when the open kind has no compounds; the preview and the compound button then do
   * nothing.
   */
  private selected: CompoundRow | undefined;

  override init(): void {
    // These refreshes pass no count, unlike a new selection or a finished compound, which ask for
    // as many as possible.
    this.on([BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE, AccountEvent.LOGIN], () => this.refresh());
    this.on(MakeEvent.MAKEEQUIPMENT, () => {
      this.anvil.strike();
      this.refresh(Infinity);
    });
    fill(this, { btnCompound: () => this.compound(), btnAllCompound: () => this.compoundAll() });
    this.picker.onChange = () => this.drawPreview();
    // The first text of the list is no tab, so it is cut off and index 0 becomes kind 1.
    this.tabs.setTabs(gutil_char<string[]>('LYLDLQMain_17').slice(1), (index) => {
      this.kind = index + 1;
      this.select(bagMgr.getCompoundListByType(this.kind)[0]);
      this.grid.scroll_to_start();
    });
  }

  private select(row: CompoundRow | undefined): void {
    this.selected = row;
    this.refresh(Infinity);
  }

  private refresh(count?: number): void {
    // The dots cover every tab, so the player also sees what can be made under the closed ones.
    this.tabs.foreach((tab, index) =>
      setNodeRedPoint(tab, bagMgr.getCompoundListByType(index + 1).some(canCompound), 66, 16),
    );
    this.grid.setRows(bagMgr.getCompoundListByType(this.kind), this.drawRow, { keepPos: true });
    this.picker.show(this.selected ? mostOf(this.selected) : 1, count);
    this.drawPreview();
  }

  private drawRow(cell: TileNode, row: CompoundRow): void {
    setItemInfo({ item: cell, id: row.finalEquip, cb: () => this.select(row) });
    // Compares ids, so the frame does not depend on getting the same row object again.
    fill(cell, { selected: row.id === this.selected?.id, '.': { dot: canCompound(row) } });
  }

  /**
   * Everything is scaled by the count: with num 3 and a count of 2, the amount line asks for 6
   * pieces and the cost is doubled.
   */
  private drawPreview(): void {
    if (!this.selected) return;
    const { needEquip, finalEquip, num, spend } = this.selected;
    const { count } = this.picker;
    setItemInfo({ item: part(this, 'input/pfItem'), id: needEquip });
    setItemInfo({ item: part(this, 'output/pfItem'), id: finalEquip, num: count });
    this.cost.show(gxls.getter.arrayMultiplyByTimes(spend, count));
    fill(this, {
      'input/amount': `${formatColor(num * count, getNumById(needEquip))}/${num * count}`,
      'output/name': { text: getItemNameByID(finalEquip), color: qualityColorHex[getItemQualityByID(finalEquip)] },
    });
  }

  private compound(): void {
    // The check applies to the cost that drawPreview showed last, which is already multiplied by
    // the count.
    if (!this.selected || this.isWaiting || !this.cost.check()) return;
    // Here num is the number of results, not of the pieces used up.
    this.waitFor(gnet.request(MakeProto.MAKEEQUIPMENT, { id: this.selected.id, num: this.picker.count }));
  }

  /** The cascade stops where the coins run out, so its cost can always be paid. */
  private compoundAll(): void {
    // Kept in a constant, so the confirmed request names the kind that the dialog was opened for.
    const type = this.kind;
    const {
      spend: [spend],
      reward,
    } = gxls.getter.getEquipMakeRewardByType(type, bagMgr.getListByEquipmentType(type), userMgr.getUserData() ?? {});
    // No cost entry means that not a single compound is possible, as with two pieces where three
    // are needed.
    if (!spend) return gui.tidTip('sameless_121');
    // Only the kind is sent; the cost and rewards computed here serve the dialog.
    gui.openLayer('lyMakeTips', { spend, reward, surecb: () => gnet.send(MakeProto.MAKEEQUIPMENT, { type }) });
  }
}
