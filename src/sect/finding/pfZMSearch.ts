import { convertNum, gnet, gui, gutil_char, sprintf_g } from '@/game';
import { levelNameOf } from '@/player/levelName';
import { type EditBox, type ETileListView, fill, hasMedal, medalOf, part, TapPage } from '@/ui';
import type { Whole } from '@/ui/frame/helpers/parts';
import { ZongMenEvent, ZongMenProto } from '../sectEvents';
import { sectLevelRow, zmIconById } from '../sectHelpers';
import type { SectDetail } from '../sectTypes';
import { zongMenMgr } from '../zongMenMgr';
import { drawJoinButton, isTooEarly } from './joining';

const PAGE_SIZE = 100;

const byPower = (sects: readonly SectDetail[]) => [...sects].sort((a, b) => (b.ce ?? 0) - (a.ce ?? 0));

/** The strongest sects of the server, and a search by name. A player without a sect joins or founds one here. */
export class PfZMSearch extends TapPage {
  list!: ETileListView<SectDetail>;
  editName!: EditBox;

  /** All sects by power, from which each takes its rank. They are unknown until the server has answered. */
  private _ranked: SectDetail[] | undefined;
  private _found: SectDetail[] | undefined;

  override onInit(): void {
    this.on(ZongMenEvent.GET_JMLIST, ({ data }) => {
      this._ranked = byPower(data.jmDetails ?? []);
      this.refresh();
    });
    this.on(ZongMenEvent.SEARCH, ({ data }) => {
      this._found = byPower(data.jmDetails ?? []);
      this.refresh();
    });
    this.on([ZongMenEvent.APPLY, ZongMenEvent.UPDATE_DETAIL, ZongMenEvent.GET_INFO], () => this.refresh(true));
  }

  override init(): void {
    this.editName.placeholder = gutil_char('PFZMSEARCH_15');
    fill(this, { btnSearch: () => this.search(), btnCreate: () => isTooEarly() || gui.openLayer('lyZMCreate') });
    this.onTap();
    this.refresh();
  }

  override onTap(): void {
    gnet.query(ZongMenProto.GET_JMLIST, { page: 1, pageSize: PAGE_SIZE });
  }

  private search(): void {
    if (this.isWaiting) return;
    const name = this.editName.text.trim();
    if (name) return this.waitFor(gnet.request(ZongMenProto.SEARCH, { name }));
    gui.tidTip('PFZMSEARCH_15');
    if (!this._found) return;
    this._found = undefined;
    this.refresh();
  }

  private refresh(keepPos = false): void {
    const isMember = !!zongMenMgr.id;
    fill(this, { selfItem: isMember, foot: !isMember });
    if (isMember) this.drawSect(part(this, 'selfItem'), zongMenMgr.getData());
    this.list.setRows(this._found ?? this._ranked, (cell, sect) => this.drawRow(cell, sect), { keepPos });
  }

  private drawRow(cell: Whole, sect: SectDetail): void {
    this.drawSect(cell, sect);
    fill(cell, { logo: { click: () => gui.openLayer('lyZMMingTie', { jmDetail: sect }) } });
    drawJoinButton(cell, sect, this);
  }

  private drawSect(whole: Whole, sect: SectDetail): void {
    const { id, name = '', lv = 1, memberNum = 0, buildValue = 0, ce = 0, icon, sqLv = 1 } = sect;
    const rank = (this._ranked ?? []).findIndex((each) => each.id === id) + 1;
    const places = sectLevelRow(lv)?.peopleNum ?? 0;
    fill(whole, {
      logo: { frame: zmIconById(icon) },
      rankFrame: medalOf(rank),
      rank: { show: rank > 0 && !hasMedal(rank), text: rank },
      name,
      level: sprintf_g('PFZMSEARCH_11', lv),
      members: sprintf_g('PFZMSEARCH_12', memberNum, '/', places),
      built: sprintf_g('PFZMSEARCH_10', convertNum(buildValue)),
      ce: convertNum(ce),
      terms: sqLv > 1 ? levelNameOf(sqLv) : '',
    });
  }
}
