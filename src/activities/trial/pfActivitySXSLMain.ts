import { EMgr, EXlsName, gd, gmgr, gnet, gui, gutil_char, rowsOf, sprintf_g } from '@/game';
import { fill, ink, instantiate, type Node, part, setNodeRedPoint, UIBase } from '@/ui';
import { FigureView } from '@/cards/kit';
import { POINT_KEY } from '@/shell/points/pointKeys';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import { NormalActivityProto } from '../activityProto';
import { activityNormal } from '../normal/activityNormal';
import { refreshSXSLRewardsRedPoints, refreshSXSLTasksRedPoints } from '../normal/claimRules';
import { pointsForSale } from './lyActivitySXSLBuy';
import { levelProgress, trialLevel } from './trialRules';

/** The Night Rakshasa: the darker the moon, the faster her blade. */
const CARD = 1201;
const MOON_PHASES = 8;
export const BAR_WIDTH = 440;
/** A page that hasn't arrived by then may be requested again. */
const LOAD_MS = 5000;

const TABS = [
  { button: 'btnReward', page: 'pfActivitySXSLReward', hasDot: refreshSXSLRewardsRedPoints },
  { button: 'btnJiFen', page: 'pfActivitySXSLTask', hasDot: refreshSXSLTasksRedPoints },
];

const dayText = (ts: number) => {
  const date = new Date(ts);
  return sprintf_g('PFACTIVITYSXSLMAIN_1', date.getMonth() + 1, date.getDate());
};

/** The monthly trial: its dates, the player's level and points, and the pages of rewards and tasks. */
export class PfActivitySXSLMain extends UIBase {
  /** Holds the pages. */
  content!: Node;

  private tab = 0;
  private readonly pages: (Node | undefined)[] = [];
  private readonly loads = new Map<string, number>();

  override init(): void {
    const { SXSL_BUY_JF, SXSL_RECEIVE_TASK, SXSL_RECEIVE_REWARD, CHANGE, DATA } = NormalActivityEvent;
    this.on([ActivityEvent.BEREADY, ActivityEvent.CHANGE_ROTATEINFO], this._initBase);
    this.on([SXSL_BUY_JF, SXSL_RECEIVE_TASK, SXSL_RECEIVE_REWARD, CHANGE, DATA], this.refresh);
    this.on(PointEvent.CHANGE, () => pointMgr.isChangedByKey(POINT_KEY.SXSL) && this.refresh());
    part(this, 'art', FigureView).show(CARD);
    TABS.forEach(({ button }, index) => fill(this, { [`${button}/btnSelected`]: () => this.choose(index) }));
    fill(this, { btnGetJifen: () => this.buyPoints() });
    this._initBase();
  }

  private _initBase(): void {
    const { startTs, endTs } = gmgr.get(EMgr.ACTIVITY).getSXSLRotateInfo();
    fill(this, { tip1: gutil_char('PFACTIVITYSXSLREWARD_1') });
    if (startTs && endTs) fill(this, { tip2: `${dayText(startTs)} - ${dayText(endTs - 1)}` });
    this.refresh();
    this.choose(this.tab);
  }

  private refresh(): void {
    this.drawLevel();
    TABS.forEach(({ button, hasDot }) => setNodeRedPoint(part(this, button), hasDot(), 150, 30));
    redPointMgr.refresh('lyDFMain_lyActivities_pfActivitiesFuYuan_lyActivitySXSL');
  }

  private drawLevel(): void {
    const { jf = 0, payed } = activityNormal.getSXSLData() ?? {};
    const { cur, total } = levelProgress(jf);
    const level = trialLevel(jf);
    const last = Math.max(1, ...rowsOf(EXlsName.SXSL_REWARD).map(({ para }) => trialLevel(para)));
    const phase = Math.min(MOON_PHASES, Math.floor((level / last) * MOON_PHASES));
    const filled = cur / total;
    fill(this, {
      moon: { frame: `sprite/trial/moon-${phase}` },
      'jiFen/bg': { frame: payed ? 'ui:ink-stroke-gold' : 'ui:ink-stroke' },
      'jiFen/bg/num': level,
      'jifenProgress/bar': { progress: filled },
      'jifenProgress/bar/txt': `${cur}/${total}`,
      'jifenProgress/light': filled > 0,
    });
    part(this, 'jifenProgress/light').x = part(this, 'jifenProgress/bar').x + (filled - 0.5) * BAR_WIDTH;
  }

  private choose(index: number): void {
    this.tab = index;
    TABS.forEach(({ button }, at) =>
      fill(this, {
        [`${button}/btnSelected`]: { frame: at === index ? 'ui:tab-on' : 'ui:tab' },
        [`${button}/btnSelected/txt`]: { color: at === index ? ink.onGold : ink.gold },
        [`${button}/selected`]: at === index,
      }),
    );
    this.onTapLayer(index);
  }

  private onTapLayer(index: number): void {
    this.pages.forEach((page, at) => page && (page.active = at === index));
    if (!this.pages[index]) this.loadPage(index);
  }

  private loadPage(index: number): void {
    const { page: name } = TABS[index]!;
    if ((this.loads.get(name) ?? 0) > gd.sysTs) return;
    this.loads.set(name, gd.sysTs + LOAD_MS);
    this.load(`prefab/node/${name}`, 'prefab', null, (error, prefab) => {
      this.loads.delete(name);
      if (!prefab) return console.error('[pfActivitySXSLMain]', error);
      if (this.pages[index]) return;
      const page = (this.pages[index] = instantiate(prefab));
      page.name = name;
      this.content.addChild(page);
      page.getComponent(UIBase)?.init();
      page.active = index === this.tab;
    });
  }

  private buyPoints(): void {
    if (pointsForSale() <= 0) return gui.tidTip('LYACTIVITYSXSLBUY_1');
    gui.openLayer('lyActivitySXSLBuy', {
      sureCb: (num) => gnet.request(NormalActivityProto.SXSL_BUY_JF, { num }),
      cancelCb: () => {},
    });
  }
}
