import { EMgr, EXlsName, getTxt, gmgr, gui, gutil_char } from '@/game';
import { fill, Label, type Node, part, RichText, type ScrollView, showRows, TapPage, type TileNode } from '@/ui';
import { SMLITTLECARDTYPE } from '@/cards/cardTypes';
import { setInfoLittleCard } from '@/cards/cells';
import type { SMCard } from '@/cards/store/smCard';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { itemDescription } from '@/items/detail/itemDescription';
import { FoldingList } from '@/ui/controls/list/foldingList';
import { uiLink } from '../links/uiLink';
import { glDataMgr, type LineUpRow, type ResourceRow } from './glDataMgr';

/** The heights of the expandable details. */
const TEAM_DETAIL = 232;
const WAY = 76;
const PADDING = 16;

const linksOf = ({ linkId }: ResourceRow): number[] => (Array.isArray(linkId) ? linkId[0] : linkId ? [linkId] : []);
const textOf = (parent: Node, name: string) => part(parent, name, Label);

/** Both pages of the handbook: recommended teams, and where to obtain resources. */
export class PfGLMain extends TapPage {
  title!: Label;
  teams!: ScrollView;
  teamRow!: Node;
  resources!: ScrollView;
  resourceRow!: Node;

  private teamList!: FoldingList<LineUpRow>;
  private resourceList!: FoldingList<ResourceRow>;

  override init(_data: unknown, index = 0): void {
    this.teamList = new FoldingList({
      scrollview: this.teams,
      item_tpl: this.teamRow,
      host: this,
      draw: drawTeam,
      drawDetail: drawTeamDetail,
    });
    this.resourceList = new FoldingList({
      scrollview: this.resources,
      item_tpl: this.resourceRow,
      host: this,
      draw: drawResource,
      drawDetail: drawWays,
    });
    this.showView(index);
  }

  override onTap(_data: unknown, index: number): void {
    this.showView(index);
  }

  private showView(index: number): void {
    this.title.text = gutil_char(`LYWKGONGLUETITLE${index + 1}`);
    this.teams.node.active = index === 0;
    this.resources.node.active = index === 1;
    if (index === 0) this.teamList.show(glDataMgr.getLineupTeamData());
    else this.resourceList.show(glDataMgr.getResourceData().filter((row) => linksOf(row).length));
  }
}

function drawTeam(cell: TileNode, { txtDesc, cardid }: LineUpRow): void {
  const text = glDataMgr.getTxtDesc(txtDesc);
  fill(cell, { name: text?.name ?? '', source: text?.source ?? '' });
  const cards = gmgr.get(EMgr.CARD);
  showRows(part(cell, 'cards'), cardid[0] ?? [], (node, id) => drawCard(node, id, cards?.getCardById(id)));
}

function drawCard(node: Node, id: number, owned: SMCard | undefined): void {
  setInfoLittleCard(node, owned ?? { id }, { showType: SMLITTLECARDTYPE.CANSELECT });
  fill(node, { mask: !owned });
  gui.onclick(
    node,
    () => uiLink.open('lySMCardZhuanJi', undefined, { idx: 0, data: { cardID: id, items: [{ id }] } }),
    true,
  );
}

function drawTeamDetail(detail: Node, { txtDesc, shenQiid }: LineUpRow): number {
  textOf(detail, 'title').text = gutil_char('LYWKGONGLUETITLE3');
  part(detail, 'view/desc', RichText).text = glDataMgr.getTxtDesc(txtDesc)?.desc ?? '';
  const artifacts = (shenQiid[0] ?? []).flatMap((id) => glDataMgr.getShenQiData(id) ?? []);
  showRows(part(detail, 'artifacts'), artifacts, (node, { name, fragmentId }) => {
    setItemInfo({ item: node.childByName('pfItem'), id: fragmentId, ext: true });
    textOf(node, 'name').text = getTxt(EXlsName.TXT_ITEM, name);
  });
  return TEAM_DETAIL;
}

function drawResource(cell: TileNode, { itemId }: ResourceRow): void {
  const { txtItem } = glDataMgr.getGlobalItemData(itemId) ?? {};
  fill(cell, { name: getTxt(EXlsName.TXT_ITEM, txtItem), desc: itemDescription(itemId) });
  setItemInfo({ item: cell.link('pfItem'), id: itemId });
}

function drawWays(detail: Node, row: ResourceRow): number {
  const links = linksOf(row);
  showRows(part(detail, 'ways'), links, (node, link) => {
    textOf(node, 'name').text = glDataMgr.getTxtDesc(glDataMgr.getLinkTableData(link).txtDesc)?.name ?? '';
    gui.onclick(node.childByName('btnGo'), () => uiLink.goto(link), true);
  });
  return links.length * WAY + PADDING;
}
