import { EXlsName, getTxt, gnet, gui, gutil_char, gxls, iconNameOf, sprintf_g } from '@/game';
import { FigureView } from '@/cards/kit';
import { GoodsRowView } from '@/items/kit';
import { rewardOf } from '@/social/tasks/taskRules';
import { fill, part, UIBase } from '@/ui';
import { sliderLR } from '@/ui/frame/helpers/swipe';
import { WJCityProto } from '../../worldProto';
import { openDifficulty, runsOf } from '../cityRules';
import type { ScriptRow } from '../cityTypes';
import { wjCity } from '../wjCityMgr';

/** Shows a run's title and prisoner in the head of the screen, which the picker and the step view share. */
export function showRunHead(screen: UIBase, { txtDesc, difficulty, icon }: ScriptRow): void {
  fill(screen, { lbRule: getTxt(EXlsName.TXT_DESC, txtDesc, 'rule') || gutil_char('txtDesc.rule') + difficulty });
  part(screen, 'prisoner', FigureView).showPath(`spine/liHui/${icon}`);
}

function entriesLeft(): { free: number; paid: number; bought: number } {
  const { fbFree = 0, fbPay = 0 } = gxls.getter.getWorldConfig();
  const { free = 0, buy = 0 } = wjCity.getFMTInfo() ?? {};
  return { free: fbFree - free, paid: fbPay - buy, bought: buy };
}

/** Lets the player choose one of a city's runs and pay its entry. */
export class RunPicker extends UIBase {
  screen!: UIBase;

  private _curCityXls: ScriptRow[] = [];
  private _idx = 0;

  override onInit(): void {
    const [previous, next] = [() => this.move(-1), () => this.move(1)];
    fill(this, { btnLeft: previous, btnRight: next, btnKS: () => this.askToStart() });
    sliderLR(part(this, 'touch'), previous, next);
  }

  /** Begins with the hardest run that is open. */
  show(cityId: number): void {
    const runs = (this._curCityXls = runsOf(cityId));
    const open = runs.findIndex(({ difficulty }) => difficulty >= openDifficulty(wjCity.getFMTInfo() ?? {}, cityId));
    this._idx = open < 0 ? runs.length - 1 : open;
    this.move(0);
  }

  private move(step: number): void {
    const run = this._curCityXls[this._idx + step];
    if (!run) return;
    this._idx += step;
    const isOpen = run.difficulty <= openDifficulty(wjCity.getFMTInfo() ?? {}, run.cityId);
    const { free, paid } = entriesLeft();
    showRunHead(this.screen, run);
    fill(this, {
      btnLeft: { disabled: this._idx === 0 },
      btnRight: { disabled: this._idx === this._curCityXls.length - 1 },
      lbName: getTxt(EXlsName.TXT_DESC, run.txtDesc),
      lbDesc: getTxt(EXlsName.TXT_DESC, run.txtDesc, 'desc'),
      lbFree: sprintf_g('LYLLZIYUANFUBTN_0', free),
      lbBuy: sprintf_g('LYLLZIYUANFUBTN_1', paid),
      btnKS: isOpen,
      locked: !isOpen,
    });
    part(this, 'goods', GoodsRowView).show(rewardOf(run));
  }

  private askToStart(): void {
    const { id } = this._curCityXls[this._idx]!;
    const start = () => {
      if (!this.isWaiting) this.waitFor(gnet.request(WJCityProto.START_CITY_FMT, { id }));
    };
    const { free, paid, bought } = entriesLeft();
    if (free > 0) return start();
    if (paid <= 0) return gui.tidTip('sameless_92');
    const [item, price] = gxls.getter.getFMTFightPrice(bought)[0]!;
    const content = sprintf_g('LYFMTMAIN_4', `'${iconNameOf(item)}'`, price);
    gui.confirm(content, start);
  }
}
