import { convertNum, EXlsName, getNumById, getTxt, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { ETileListView, fill, type Node, part, type TileNode, tween, UIBase } from '@/ui';
import { BlockInput, CloseButton, ink, ItemCell, List, Note, Panel, ref, Rich, SignButton, size, Text } from '@/ui/kit';
import { getXiuWeiDanAdd } from '@/battle/attributes/perks';
import { getRoleOpts } from '@/battle/attributes/playerGrowth';
import type { ItemRow } from '@/config/rows/items';
import { EBagType } from '@/core/constants/bagTypes';
import { assign } from '@/core/data/objects';
import { BagEvent } from '@/items/bag/bagData';
import { bagMgr } from '@/items/bag/bagMgr';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { EBagUseType } from '@/items/itemTypes';
import { pillsToday } from '@/items/playerStanding';
import { userMgr } from '@/player/userMgr';
import { PointEvent } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { additionalMgr } from '../additional/additionalMgr';
import { pillGain } from '../cultivation/cultivationRules';
import { flySpark } from '../cultivation/spark';

interface Pill {
  row: ItemRow;
  num: number;
  exp: number;
}

/** The cultivation pills in the bag: the paid ones first, then the better ones. */
function pillsInBag(): Pill[] {
  const bonus = getXiuWeiDanAdd(gxls.getter, getRoleOpts());
  return [EBagType.PROP, EBagType.OTHER]
    .flatMap((type) => bagMgr.getBagList(type, false))
    .flatMap(({ id, num }) => {
      const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
      const exp = row ? pillGain(row, userMgr.lv, bonus) : 0;
      return row && exp ? [{ row, num, exp }] : [];
    })
    .sort((a, b) => b.row.effect! - a.row.effect! || b.row.id - a.row.id);
}

/** The sheet of pills, which takes the place of the screen's buttons while it is open. */
export class PillPanel extends UIBase {
  sheet!: Node;
  list!: ETileListView<Pill>;
  buttons!: Node;
  btnBack!: Node;
  spark!: Node;
  /** Where the light of a pill flies to. */
  target!: Node;

  override onInit(): void {
    this.on([BagEvent.BAG_CHANGE, PointEvent.CHANGE], this.refresh);
    fill(this, { btnDYClose: () => this.close() });
  }

  open(): void {
    this.buttons.active = this.btnBack.active = false;
    slideIn(this.sheet, 30);
    this.refresh();
  }

  close(): void {
    if (!this.sheet.active) return;
    this.sheet.active = false;
    this.btnBack.active = true;
    slideIn(this.buttons, 20);
    additionalMgr.isOpenedDanYao = true;
    redPointMgr.refresh('lyWJMain_lyDZXLMain_danYao');
  }

  private refresh(): void {
    if (!this.sheet.active) return;
    const { taken, limit } = pillsToday();
    fill(this, { uses: sprintf_g('LYDZXLMAIN_4', taken < limit ? '#65c363' : '#e82e2e', taken, limit) });
    this.list.setRows(pillsInBag(), (cell, pill) => this.drawPill(cell, pill), { keepPos: true });
  }

  private drawPill(cell: TileNode, { row, num, exp }: Pill): void {
    const item = part(cell, 'pfItem');
    setItemInfo({ item, id: row.id, num, cb: () => this.onTap(row, item) });
    fill(cell, { exp: `+${convertNum(exp)}`, pillName: getTxt(EXlsName.TXT_ITEM, row.txtItem) });
  }

  private onTap({ id, effect, levelMax }: ItemRow, cell: Node): void {
    if (!getNumById(id)) return;
    const { taken, limit } = pillsToday();
    if (effect !== EBagUseType.PAY_XIU_WEI_DAN && taken >= limit) return gui.tidTip('LYITEMDETAIL_17');
    const from = this.placeOf(cell);
    const take = () => {
      const to = this.placeOf(this.target);
      bagMgr.sendUse([{ id, num: 1 }]);
      flySpark(this.spark, [from, { x: from.x + 0.7 * (to.x - from.x), y: to.y + 50 }, to], 0.5);
    };
    if (!levelMax || levelMax >= userMgr.bigLv) return take();
    const content = gutil_char('LYITEMDETAIL_18');
    gui.confirm(content, take, 'lyDZXLMain_use');
  }

  private placeOf(node: Node) {
    return this.spark.parent!.toLocal(node.toWorld({ x: 0, y: 0 }));
  }
}

/** Fades a node in while it rises to y 0. */
function slideIn(node: Node, rise: number): void {
  assign(node, { active: true, opacity: 0, y: -rise });
  tween(node).to(0.3, { opacity: 255, y: 0 }, { easing: 'quadOut' }).start();
}

export const Pills = () => (
  <node name="pills" bottom={8} width={704} height={228}>
    <PillPanel
      sheet={ref('./sheet')}
      list={ref('./sheet/list', ETileListView)}
      buttons={ref('buttons')}
      btnBack={ref('btnBack')}
      spark={ref('spark')}
      target={ref('heart')}
    />
    <Panel name="sheet" width={704} height={228} active={false}>
      <BlockInput />
      <Rich name="uses" left={28} top={12} align="left" size={size.small} width={400} height={32} />
      <List
        horizontal
        gap={25}
        left={12}
        right={12}
        bottom={10}
        height={170}
        layout={{ padding_begin: 20, padding_end: 20 }}
        empty="LYDZXLMAIN_3"
      >
        <node name="pill" width={124} height={170}>
          <ItemCell y={34} scale={0.86} />
          <Text name="exp" y={-32} size={size.small} color={ink.good} width={124} height={28} />
          <Note name="pillName" y={-62} size={size.note} width={144} height={28} />
        </node>
      </List>
      <SignButton name="btnDYClose" sign="close" top={-6} right={-2} scale={0.8}>
        <CloseButton />
      </SignButton>
    </Panel>
  </node>
);
