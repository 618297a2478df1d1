import { EXlsName, gui, gutil_char, gxls } from '@/game';
import { fill, type Node, UIBase } from '@/ui';
import type { CostButtonView } from '@/items/kit';
import { zmIconById } from '../../../sectHelpers';
import { ownGroupOf } from '../map/mapCities';
import { wmzbMgr } from '../wmzbMgr';
import { WmzbEvent } from '../wmzbProto';
import { BEAST, type CityInfo, EWMZBSkillType } from '../wmzbTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBTLZH: void;
  }
}

const { SingleSkill, MultipleSkill } = EWMZBSkillType;
const KINDS = [SingleSkill, MultipleSkill];

/** A thunder strike: the player chooses its kind and, for a single bolt, the city that it hits. */
export class LyWMZBTLZH extends UIBase {
  content!: Node;
  cost!: CostButtonView;

  private _kind = SingleSkill;
  private _target = 0;

  override onInit(): void {
    this.on([WmzbEvent.REFRESH_INFO, WmzbEvent.GET_CURRENT_INFO], this.refresh);
    this.on(WmzbEvent.FIGHT_ROUND_END, () => gui.closeLayer(this));
  }

  override init(): void {
    const { wmzbCityWar } = wmzbMgr;
    const showToggle = () => fill(this, { 'toggle/check': wmzbCityWar.isShowTLZHFromOthers });
    fill(this, {
      toggle: () => {
        wmzbCityWar.isShowTLZHFromOthers = !wmzbCityWar.isShowTLZHFromOthers;
        showToggle();
      },
      target: () => this.chooseTarget(),
      btnRule: () => gui.openLayer('lyWMZBTLZHRule'),
      btnReward: () => this.previewSpoils(),
      btnClose: () => gui.closeLayer(this),
    });
    KINDS.forEach((kind, index) =>
      fill(this, {
        [`kind${index}`]: () => this.choose(kind),
        [`kind${index}/name`]: gutil_char<string[]>('WMZB_STRIKES')[index] ?? '',
        [`kind${index}/effect`]: gutil_char<string[]>('WMZB_STRIKE_EFFECTS')[index] ?? '',
      }),
    );
    showToggle();
    this.refresh();
  }

  /** The cities that still stand in the own group; none once the beast has come. */
  private get targets(): CityInfo[] {
    const { wmzbCityWar } = wmzbMgr;
    const { cityWarStage: stage, myCityInfo: own } = wmzbCityWar;
    return wmzbCityWar
      .getCityInfosByGroupIDAndStage(stage, ownGroupOf(own, stage))
      .filter((city) => city !== own && (city.residueCityHp ?? 0) > 0);
  }

  /** The beast has come when the own city has fallen with all others. */
  private get isBeastThere(): boolean {
    return !this.targets.length && !wmzbMgr.wmzbCityWar.myCityInfo?.residueCityHp;
  }

  private choose(kind: EWMZBSkillType): void {
    this._kind = kind;
    this.refresh();
  }

  private refresh(): void {
    const { targets, isBeastThere, _kind: kind } = this;
    const target = targets.find(({ id }) => id === this._target) ?? targets[0];
    this._target = target?.id ?? BEAST;
    KINDS.forEach((each, index) =>
      fill(this, {
        [`kind${index}/ground`]: { frame: each === kind ? 'ui:row-on' : 'ui:row' },
        [`kind${index}/glow`]: each === kind,
      }),
    );
    const isOnAll = kind === MultipleSkill && !isBeastThere;
    fill(this, {
      'target/logo': { frame: target ? zmIconById(target.icon) : 'ui:icon-dragon-head.cinnabar', show: !isOnAll },
      'target/name': isOnAll
        ? gutil_char('WMZB_STRIKE_ALL')
        : (target?.name ?? gutil_char(isBeastThere ? 'LYWMZBCITYMAP_38' : 'WMZB_STRIKE_NONE')),
      'target/change': { show: !isOnAll, text: gutil_char('WMZB_STRIKE_CHANGE') },
    });
    const [id = 0, num = 0] = gxls.getter.getYyzcBaseConfig().wmzbSkill?.[kind - 1] ?? [];
    this.cost.show({ costs: [[id, num]], onPay: () => this.strike() });
  }

  private chooseTarget(): void {
    if (this._kind === MultipleSkill) return;
    const { targets, isBeastThere } = this;
    gui.openLayer('lyWMZBTLZHSelect', {
      infos: targets.map(({ id = 0, icon = 0, name = '' }) => ({ cityID: id, iconID: icon, jmName: name })),
      isBoss: isBeastThere,
      cb: (cityID) => {
        this._target = cityID;
        this.refresh();
      },
    });
  }

  private strike(): void {
    if (this.isWaiting) return;
    if (!this.targets.length && !this.isBeastThere) return gui.tidTip('WMZB_STRIKE_NONE');
    const attack = { cityId: this._target, isPayFight: false, skill: this._kind };
    this.waitFor(wmzbMgr.fightJmCity(attack), () => gui.closeLayer(this));
  }

  private previewSpoils(): void {
    const { wmzbFightReward = [], wmzbKillReward } = gxls.getter.getYyzcBaseConfig();
    const pool = gxls.getter.getByIdAndName(EXlsName.WMZB_REWARD, wmzbKillReward)?.reward ?? [];
    const ids = [...wmzbFightReward, ...pool].map(([id]) => id);
    gui.openLayer('lyWMZBTLZHRewardPreview', [...new Set(ids)]);
  }
}
