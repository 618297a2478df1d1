import { colorStr, convertSecondToTime6, EXlsName, gd, getTxt, gnet, gui, gutil_char, rowsOf, sprintf_g } from '@/game';
import { type AttrListView, type ETileListView, fill, ink, part, PfBtn, type TileNode, UIBase } from '@/ui';
import { additionalMgr } from '@/growth/additional/additionalMgr';
import { AdditionalEvent, AdditionalProto } from '@/growth/additional/additionalTypes';
import { gainLines } from '@/growth/additional/gainLines';
import type { TitleRow } from '@/growth/additional/lookRows';
import { uiLink } from '@/shell/links/uiLink';
import { PfChengHaoItem } from '../head';
import { LOCKED_OPACITY } from './lookPage';

/** The order of the button's texts. */
enum TitleState {
  WORN,
  OWNED,
  MISSING,
}

function stateOf(id: number): TitleState {
  if (!additionalMgr.getChengHao(id)) return TitleState.MISSING;
  return additionalMgr.title.id === id ? TitleState.WORN : TitleState.OWNED;
}

/** Titles that are running out come first, then the other owned ones, then the rest. */
function groupOf({ id }: TitleRow): number {
  const owned = additionalMgr.getChengHao(id);
  return owned ? (owned.endTs ? 0 : 1) : 2;
}

function durationOf({ id, time }: TitleRow): string {
  if (!time) return gutil_char('PFCHENGHAO_3');
  const endTs = additionalMgr.getChengHao(id)?.endTs;
  return convertSecondToTime6(endTs ? (endTs - gd.sysTs) / 1000 : time);
}

/** Lists every title with its attributes, and wears an owned one. */
export class PfChengHao extends UIBase {
  grid!: ETileListView<TitleRow>;
  titleIcon!: PfChengHaoItem;
  attrs!: AttrListView;

  private _items: TitleRow[] = [];
  private _selected: TitleRow | undefined;

  override init(): void {
    this._items = rowsOf(EXlsName.ACTOR_TITLE).toSorted(
      (a, b) => groupOf(a) - groupOf(b) || (a.priority ?? 0) - (b.priority ?? 0),
    );
    this.on(AdditionalEvent.SET_TITLE, () => {
      this.select(this._selected);
      gui.tidTip('PFCHENGHAO_4');
    });
    this.on([AdditionalEvent.CHANGE_TITLE, AdditionalEvent.UPDATE], () => this.select(this._selected));
    this.select(this._items.find(({ id }) => id === additionalMgr.title.id) ?? this._items[0]);
  }

  private select(title: TitleRow | undefined): void {
    if (!title) return;
    this._selected = title;
    const { newTitles } = additionalMgr;
    if (newTitles.includes(title.id)) additionalMgr.tiTleRed(newTitles.filter((id) => id !== title.id));
    this.grid.setRows(this._items, this.drawCell, { keepPos: true, effect: false });
    this.titleIcon.reset(title.id);
    this.attrs.show(gainLines(title.attr));
    const state = stateOf(title.id);
    part(this, 'btnOK', PfBtn).reset({ type: state === TitleState.OWNED ? 0 : 1 });
    fill(this, {
      getDesc: getTxt(EXlsName.TXT_TITLE, title.txtTitle, 'desc'),
      rTime: sprintf_g('PFCHENGHAO_0', colorStr(durationOf(title), ink.good)),
      btnOK: {
        show: state !== TitleState.MISSING || !!title.link,
        text: gutil_char<string[]>('PFCHENGHAO_2')[state],
        click: () => this.onButton(title),
      },
    });
  }

  private drawCell(cell: TileNode, title: TitleRow): void {
    const state = stateOf(title.id);
    part(cell, 'pfChengHaoItem', PfChengHaoItem).reset(title.id);
    part(cell, 'picture').opacity = state === TitleState.MISSING ? LOCKED_OPACITY : 255;
    fill(cell, {
      lock: state === TitleState.MISSING,
      use: state === TitleState.WORN,
      select: title === this._selected,
      '.': { dot: additionalMgr.newTitles.includes(title.id), click: () => this.select(title) },
    });
  }

  private onButton({ id, link }: TitleRow): void {
    const state = stateOf(id);
    if (state === TitleState.WORN) gui.tidTip('PFCHENGHAO_5');
    else if (state === TitleState.OWNED) gnet.send(AdditionalProto.SET_TITLE, { id });
    else if (link) uiLink.goto(link);
  }
}
