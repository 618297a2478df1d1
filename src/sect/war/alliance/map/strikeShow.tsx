import { gutil_char, sprintf_g } from '@/game';
import { fill, type Node, part, Skeleton, stopTweens, tween, UIBase } from '@/ui';
import { full, Glow, ink, Note, ref, size, Sprite, Title } from '@/ui/kit';
import { PfPlayerModelBig, PlayerFigure } from '@/player/head';
import { userMgr } from '@/player/userMgr';
import { serverNameOf } from '@/ranks/kit';
import { wmzbMgr } from '../wmzbMgr';
import type { FightNotice } from '../wmzbTypes';

/** The caster's banner moves in, stays and moves out. */
const [MOVE, STAY] = [0.3, 0.5];
const SHOW_SECONDS = 1.6;
const WITHOUT_SKY = 0.2;
const SIDE = 720;

/** Shows thunder strikes one after the other: the caster, the sky, and the cities that are hit. */
export class StrikeShowView extends UIBase {
  banner!: Node;
  sky!: Skeleton;

  private _queue: FightNotice[] = [];
  private _isShowing = false;
  private _strikeCities!: (ids: readonly number[]) => void;
  private _onIdle!: () => void;

  /** `onIdle` is called when the last strike has been shown. */
  override init({ strikeCities, onIdle }: { strikeCities(ids: readonly number[]): void; onIdle(): void }): void {
    this._strikeCities = strikeCities;
    this._onIdle = onIdle;
    this.clear();
  }

  /** The player's own strikes wait for their turn, and those of others come before them. */
  showSkill(notice: FightNotice, isSkipped = false): void {
    if (!notice.specialFight) return;
    const isOwn = notice.uid === userMgr.uid;
    if (!this._isShowing && (isOwn || wmzbMgr.wmzbCityWar.isShowTLZHFromOthers)) this.begin(notice, isSkipped);
    else if (!this._isShowing) this.next();
    else if (isOwn) this._queue.push(notice);
    else this._queue.unshift(notice);
  }

  get isShowing(): boolean {
    return this._isShowing;
  }

  private next(): void {
    const notice = this._queue.shift();
    if (notice) this.showSkill(notice);
    else this._onIdle();
  }

  private begin(notice: FightNotice, isSkipped: boolean): void {
    this._isShowing = true;
    this.node.active = true;
    this.showCaster(notice);
    const strike = () => {
      this._strikeCities(notice.guardIds);
      this.scheduleOnce(this.end, SHOW_SECONDS);
    };
    this.sky.node.active = !isSkipped;
    if (isSkipped) this.scheduleOnce(strike, WITHOUT_SKY);
    else
      this.sky.play('animation', false, () => {
        if (!this._isShowing) return;
        this.sky.node.active = false;
        strike();
      });
  }

  private showCaster({ name, clothes, gender, sid, specialFight = 1 }: FightNotice): void {
    const { banner } = this;
    part(banner, 'pfPlayerModelBig', PfPlayerModelBig).init({ clothes, gender });
    fill(banner, {
      name: name ?? '',
      server: sprintf_g('LYWMZBCITYMAP_20', serverNameOf(sid), sid ?? ''),
      skill: gutil_char<string[]>('WMZB_STRIKES')[specialFight - 1] ?? '',
    });
    banner.active = true;
    banner.x = SIDE;
    tween(banner)
      .to(MOVE, { x: 0 }, { easing: 'backOut' })
      .delay(STAY)
      .to(MOVE, { x: -SIDE })
      .call(() => (banner.active = false))
      .start();
  }

  private end(): void {
    this._isShowing = false;
    this.node.active = false;
    this.next();
  }

  clear(): void {
    this._queue = [];
    this._isShowing = false;
    this.unscheduleAll();
    stopTweens(this.banner);
    this.banner.active = false;
    this.node.active = false;
  }
}

export const StrikeShow = () => (
  <node name="skillMask" {...full} active={false}>
    <StrikeShowView banner={ref('./banner')} sky={ref('./sky', Skeleton)} />
    <node {...full} opacity={150}>
      <Sprite frame="ui:white" color="#0a0f22" />
    </node>
    <node name="sky" scale={2.2} y={120}>
      <Skeleton path="spine/fx/thunder.azure" />
    </node>
    <node name="banner" y={-60} width={720} height={420}>
      <node width={720} height={220}>
        <Sprite frame="ui:tip-band" />
      </node>
      <Glow x={-170} color="#9ac4ff" width={360} />
      <PlayerFigure x={-170} y={-150} scale={0.42} />
      <Title name="skill" x={130} y={40} size={size.title} color="#bcd8ff" width={380} height={70} />
      <Title name="name" x={130} y={-20} size={size.heading} width={380} height={44} />
      <Note name="server" x={130} y={-60} color={ink.text} width={380} height={32} />
    </node>
  </node>
);
