import { gnet, gui, gutil_char } from '@/game';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { FormationEvent } from '@/cards/formation/formationTypes';
import { fill, type Layers, UIBase, UIType } from '@/ui';
import { input } from '@/engine/input/input';
import { WanJieEvent, WJCityEvent } from '../../worldEvents';
import { WJCityProto } from '../../worldProto';
import { scriptRow } from '../cityRules';
import { wjCity } from '../wjCityMgr';
import { type RunPicker, showRunHead } from './runPicker';
import type { RunStep } from './runStep';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFMTMain: { cityId?: number };
  }
}

/** A city's script run: the picker between runs, and the current step during one. */
export class LyFMTMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  picker!: RunPicker;
  step!: RunStep;

  private _cId = 1;

  override init({ cityId = 1 }: Layers['lyFMTMain'] = {}): void {
    this._cId = cityId;
    const { START_CITY_FMT, EXIT_CITY_FMT_EVENT, DO_CITY_FMT_EVENT, ENTRIES_RENEWED } = WJCityEvent;
    const steps = [START_CITY_FMT, EXIT_CITY_FMT_EVENT, DO_CITY_FMT_EVENT, ENTRIES_RENEWED] as const;
    this.on([...steps, FormationEvent.SET, WanJieEvent.WORLD_DATA], this.refresh);
    this.on(FightEvent.FIGHT_CLOSE, ({ type }) => {
      if (type === EFightType.FMT) this.refresh();
    });
    fill(this, { btnBack: () => this.leave() });
    this.refresh();
  }

  private refresh(): void {
    const run = wjCity.getFMTInfo() ?? {};
    const script = scriptRow(run.id);
    // The second click of a double click must not answer a step that has just appeared.
    input.cover();
    this.picker.node.active = !script;
    this.step.node.active = !!script;
    if (!script) return this.picker.show(this._cId);
    showRunHead(this, script);
    this.step.show(run);
  }

  private leave(): void {
    if (!wjCity.getFMTInfo()?.id) return gui.closeLayer('lyFMTMain');
    const cb = () => void gnet.send(WJCityProto.EXIT_CITY_FMT_EVENT, {});
    gui.confirm(gutil_char('LYFMTMAIN_5'), cb);
  }
}
