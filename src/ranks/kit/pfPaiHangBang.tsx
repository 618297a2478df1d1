import { gui, thisHour } from '@/game';
import { ETileListView, fill, instantiate, Node, part } from '@/ui';
import { EmptyNote, full, ink, List, Note, type Place, type PrefabElement, TextButton } from '@/ui/kit';
import { Align } from '@/engine/widgets/align';
import { AccountEvent } from '@/startup/account/accountEvents';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { type RankOptions, RankPanel } from '@/ui/frame/dialogs/rankPanel';
import { sectRankings, SJRankingEvent } from '../rankTypes';
import { sjRankingMgr } from '../sjRankingMgr';
import { RankPages } from './rankPages';
import { COLUMNS_3, COLUMNS_4, RANK_ROW, ScoreRow } from './rankRows';

type Options = Omit<RankOptions, 'host'>;
type Templates = NonNullable<Options['prefaprefab']>;

const TITLES = 44;
const GAP = 12;
const PODIUM_PLACES = 3;

const nodeOf = (template: Node | PrefabElement) => (template instanceof Node ? template : instantiate(template));
const cellOf = (node: Node | undefined) => node?.getComponent(UIComponentBase);

const viewPrefab = (podiumHeight: number) => (
  <node name="view" {...full}>
    <node name="top" top={0} height={podiumHeight} />
    <node name="tipNode" top={podiumHeight} height={TITLES}>
      {COLUMNS_4.map(() => (
        <Note name="tip" color={ink.text} outline={2} outlineColor={ink.rim} active={false} />
      ))}
    </node>
    <node name="svContent" top={podiumHeight + TITLES} bottom={RANK_ROW.height + GAP} width={RANK_ROW.width}>
      <List {...full} gap={5} />
      <EmptyNote name="withoutNode" tid="LYSJRANKING_5" active={false} />
      <TextButton name="btnRetry" tid="LYSJRANKING_6" metal="jade" active={false} />
    </node>
    <node name="selfRank" bottom={0} {...RANK_ROW} />
  </node>
);

/** The nodes and pages of one type and sub-type, kept so that switching back builds nothing and keeps the position. */
interface View {
  node: Node;
  list: ETileListView;
  podium?: Node;
  own: Node;
  pages: RankPages;
}

/** The paged ranking list: podium, column titles, rows and the player's own row. */
export class PfPaiHangBang extends RankPanel {
  /** Used where the options name no templates. */
  templates: Templates = { item: <ScoreRow />, selfItem: <ScoreRow own /> };

  private readonly views = new Map<string, View>();
  private view: View | undefined;
  private options: Partial<Options> = {};

  override onInit(): void {
    this.on(SJRankingEvent.GET_RANKING, (reply) => {
      if (this.view?.pages.take(reply)) this.refreshList();
    });
    this.on(SJRankingEvent.GIVE_LIKE_RANKING, ({ body: { type, uid } }) => {
      for (const { pages } of this.views.values()) if (pages.type === type) pages.userLisrAdd(uid);
      this.refreshList();
      if (this.node.activeInHierarchy) gui.tidTip('LYSJRANKING_4');
    });
    // The connection may have been down for hours, and every season ends on the hour.
    this.on(AccountEvent.LOGIN, this.readAnew);
    this.followTime(thisHour, this.readAnew);
  }

  private readAnew(): void {
    if (!this.hasFurtherPages && !sjRankingMgr.isLiking) this.refreshData();
  }

  override init(options?: Partial<Options>): void {
    if (options?.type && options.tips) this.setValue({ ...options, type: options.type });
  }

  /** Shows a ranking. Options that are left out keep their value, except `items` and `keepRank123` on another view. */
  override setValue(given: Options): void {
    if (!given.type) return console.error('[pfPaiHangBang]err parms without parms type:', given);
    const key = `${given.type}&${given.subType ?? 0}`;
    const [before, { sendCB }] = [this.view, this.options];
    const view = this.views.get(key) ?? this.createView(given);
    this.views.set(key, view);
    this.view = view;
    this.options = { ...this.options, ...(view !== before && { items: undefined, keepRank123: false }), ...given };
    for (const { node } of this.views.values()) node.active = node === view.node;

    const margins = part(view.node, '.', Align);
    margins.bottom = this.options.adaptBot ?? 0;
    this.showTitles(view);
    if (given.emptyText) fill(view.node, { 'withoutNode/lb_tip': given.emptyText });
    if (view !== before || given.items || given.force || this.options.sendCB !== sendCB) this.refreshData();
  }

  /** Whether the reader has scrolled beyond the first page, which `refreshData` would go back to. */
  get hasFurtherPages(): boolean {
    return this.view?.pages.hasFurtherPages ?? false;
  }

  refreshData(start = 0): void {
    if (this.view) fill(this.view.node, { btnRetry: false });
    this.view?.pages.request(start);
  }

  private createView({ type, pageSize, prefaprefab }: Options): View {
    const { top, item, selfItem } = prefaprefab ?? this.options.prefaprefab ?? this.templates;
    const podium = top && nodeOf(top);
    const node = instantiate(viewPrefab(podium?.height ?? 0));
    this.node.addChild(node);
    const list = part(node, 'list', ETileListView);
    if (item instanceof Node) list.item_tpl = item;
    else list.item_pref_tpl = item;
    const own = nodeOf(selfItem);
    own.active = false;
    part(node, 'selfRank').addChild(own);
    if (podium) part(node, 'top').addChild(podium);
    fill(node, { btnRetry: () => this.refreshData() });

    const send = (start: number, stop: number) => {
      const { sendCB } = this.options;
      const request = sendCB
        ? sendCB(start, stop)
        : sjRankingMgr.getRankingData([type], start, stop, sectRankings.has(type));
      if (request) this.waitFor(request, undefined, () => fill(node, { btnRetry: !pages.isLoaded }));
      return request;
    };
    const pages = new RankPages(type, send, pageSize);
    return { node, list, podium, own, pages };
  }

  private showTitles({ node }: View): void {
    const { tips = [], tipsXPos = tips.length > 3 ? COLUMNS_4 : COLUMNS_3 } = this.options;
    part(node, 'tipNode').children.forEach((label, index) => {
      fill(label, { '.': { show: !!tips[index], text: tips[index] } });
      label.x = tipsXPos[index] ?? 0;
    });
  }

  refreshList(): void {
    if (!this.view?.pages.isLoaded) return;
    const { node, list, podium, own, pages } = this.view;
    const { items, keepRank123, ext } = this.options;
    const { type } = pages;
    const fetched = pages.rows.filter(({ rank }) => keepRank123 || !podium || rank > PODIUM_PLACES);
    const rows = items?.length ? items : fetched;
    fill(node, { 'svContent/withoutNode': !rows.length });
    list.setRows(
      rows,
      (cell, data, index) => {
        cellOf(cell.node)?.setValue({ node: cell, data, index, type, ext });
        if (rows === fetched && index === rows.length - 1) pages.requestMore();
      },
      { keepPos: true },
    );
    cellOf(podium)?.setValue({ data: pages.rows.slice(0, PODIUM_PLACES), type, ext });
    own.active = true;
    cellOf(own)?.setValue({ node: own, data: pages.own ?? {}, type, ext });
  }
}

interface RankListProps extends Place {
  /** Without a podium the list begins with the first place. */
  podium?: PrefabElement;
  row?: PrefabElement;
  own?: PrefabElement;
}

/** A ranking list in a screen's prefab; start it with `PfPaiHangBang.setValue({ type, tips })`. */
export const RankList = ({ podium, row = <ScoreRow />, own = <ScoreRow own />, ...place }: RankListProps) => (
  <node name="pfPaiHangBang" {...full} {...place}>
    <PfPaiHangBang templates={{ top: podium, item: row, selfItem: own }} />
  </node>
);
