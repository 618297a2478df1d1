import { EAudio, gaudio, gnet, gui, gutil_char, sprintf_g } from '@/game';
import { fill, type Node, part, Skeleton, Sprite, stopTweens, tween, UIBase, UIType } from '@/ui';
import { BUILDER } from '@/core/constants/assetNames';
import { DESIGN_SIZE, game } from '@/engine/game';
import type { FightData } from '../flow/fightData';
import { fightMgr } from '../flow/fightMgr';
import { FightEvent } from '../sim/kinds/fightProto';
import { fightDirector } from '../stage/fightDirector';
import { CampCentre } from '../stage/layout';
import type { AssetGroup } from '../stage/parser/assetGroups';
import { fightAssets, FightAssetsRemote } from '../stage/services/fightAssets';
import { fightUI } from '../stage/services/fightUI';
import { FightActionEvent, FightActorEvent, FightAssetGroup, SIDES } from '../stage/stageTypes';
import { ringOf } from '../stage/tracks/boardTracks';
import { resetCues } from '../stage/tracks/uiTrack';
import { FloatType } from '../stage/views/fightFloat';
import type { ArtifactRow } from './parts/artifactRow';
import type { BlessingButton } from './parts/blessingButton';
import { duelText } from './parts/duelText';
import type { FightControls } from './parts/fightControls';
import type { SidePanel } from './parts/sidePanel';
import type { TitleSlot } from './titles/titleSlot';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** Shows the battle that the director has installed. */
    lyFight: void;
  }
}

const MUSIC = 0;
const DEFAULT_GROUND = 'img762a';
/** Seconds between the end of the entry and the first round. */
const START_DELAY = 0.3;
const EFFECTS_PER_FRAME = 3;
/** What the player can open over a battle. The next battle of a run leaves them open. */
const DIALOGS = ['lyFightBuffs', 'lyBlessingOfNvWa', 'lySkillDetail'] as const;

/** The nodes that the playback looks up by name, besides the children of "float". */
const NAMED_NODES = {
  uimask: 'panel_fight/mask',
  panel_fight: 'panel_fight',
  skill_texie: 'panel_texie/skillshow',
  boss_in: 'panel_boss',
  jueZhanEffect: 'jueZhanEffect',
};

/** The battle screen. It stays open for the next battle of a chain and for a replay. */
export class LyFight extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  /** Holds the battle panel, and shrinks on short screens. */
  field!: Node;
  controls!: FightControls;
  blessing!: BlessingButton;
  title!: TitleSlot;
  /** The own side first. */
  sides!: SidePanel[];
  artifacts!: ArtifactRow[];

  private _curRound = 0;
  /** Counts the battles, so that a late asset doesn't begin the wrong one. */
  private _loadId = 0;

  override onInit(): void {
    if (!fightAssets.model('card')) gui.build(BUILDER.PFFIGHEXTASSETS, undefined, this.node);
    for (const [name, path] of Object.entries(NAMED_NODES)) fightAssets.extraAsset(name, part(this, path));
    for (const template of part(this, 'float').children) fightAssets.extraAsset(template.name, template);
    this.on(FightEvent.FIGHT_START, this._loadFight);
    this.on(FightEvent.FIGHT_REPLAY, () => fightDirector.replay());
    this.on(FightEvent.ROLE_SKILL, ({ skillId, camp }) =>
      this.artifacts[camp / 2]!.restart(skillId, fightDirector.round),
    );
    this.on(FightActionEvent.ACTION_BEGIN, this.onEntryOver);
    this.on(FightActorEvent.HP_CHANGE, ({ camp }) => this.sides[camp / 2]?.showHp());
  }

  override init(): void {
    this._loadFight();
  }

  override update(dt: number): void {
    this.field.scale = Math.min(1, game.visibleSize.height / DESIGN_SIZE.height);
    fightDirector.update(dt);
    const { fightData, round } = fightDirector;
    if (fightData && round !== this._curRound) this.showRound(fightData, round);
  }

  override onClose(): void {
    this._loadId++;
    fightMgr.closePanels();
    for (const name of DIALOGS) gui.closeLayer(name);
    gaudio.music(MUSIC, EAudio.MAIN, true);
  }

  private _loadFight(): void {
    const { fightData: record } = fightDirector;
    if (!record) return;
    const loadId = ++this._loadId;
    this.unscheduleAll();
    this._curRound = 0;
    gaudio.music(MUSIC, EAudio.FIGHT, true);
    this._loadBg(record);
    this.controls.prepare(record);
    this.blessing.hide();
    this.title.show(record);
    this.sides.forEach((side, index) => side.show(record, index));
    this.artifacts.forEach((row, index) => row.show(record.getRoleInfo(index)?.shenQi ?? []));
    this.resetPanel();

    const groups = fightDirector.parseAssets();
    const isEffect = ({ type }: AssetGroup) => type === FightAssetGroup.EFFECT;
    const cast = groups.filter((group) => !isEffect(group));
    const fetch = () =>
      fetchAssets(cast, (isComplete) => {
        if (loadId !== this._loadId || this.destroyRequested) return;
        // A single lost file holds nobody up.
        if (!isComplete && !gnet.ready()) return this.whenOnline(fetch);
        this._fightBegin();
        this.prefetch(groups.filter(isEffect));
      });
    fetch();
  }

  /** Without a connection, a battle would play unseen behind an alert. */
  private whenOnline(proceed: () => void): void {
    if (gnet.ready()) proceed();
    else this.scheduleOnce(() => this.whenOnline(proceed), 1);
  }

  /** Loads a few assets in each frame of the entry, because building all effects at once would stall it. */
  private prefetch(groups: readonly AssetGroup[]): void {
    const assets = groups.flatMap((group) => group.assets);
    const loadSome = () => {
      for (const { url, kind } of assets.splice(0, EFFECTS_PER_FRAME)) fightAssets.load(url, kind);
    };
    this.schedule(loadSome, 0, Math.ceil(assets.length / EFFECTS_PER_FRAME));
  }

  private resetPanel(): void {
    resetCues();
    fightUI.start();
    for (const camp of SIDES) {
      const ring = ringOf(camp)!;
      stopTweens(ring);
      ring.active = false;
      ring.position = CampCentre[camp];
    }
    part(this, FloatType.Total).active = false;
  }

  private _loadBg(record: FightData): void {
    const { bg, bgSpine } = record.getBg() ?? {};
    const ground = part(this, 'bg', Sprite);
    const weather = part(this, 'bgSpine', Skeleton);
    const url = FightAssetsRemote.BG_IMG + (bg || DEFAULT_GROUND);
    this.load(url, 'frame', null, (_error, frame) => {
      if (frame && frame === ground.frame) return;
      // By its address, the sprite requests a picture again that the connection lost.
      ground.frame = frame ?? url;
      ground.node.opacity = 0;
      tween(ground.node).to(1, { opacity: 255 }).start();
    });
    weather.path = bgSpine ? FightAssetsRemote.BG_SPINE + bgSpine : '';
    if (bgSpine) weather.play('animation', true);
  }

  private _fightBegin(): void {
    fightDirector.load();
    for (const side of this.sides) side.showHp();
    this.artifacts.forEach((row, index) =>
      row.restore((id) => fightDirector.getShenQiTriggerAtRound(SIDES[index]!, id)),
    );
    this._curRound = 0;
    this.scheduleOnce(() => fightDirector.beginAction());
    this.emit(FightEvent.FIGHT_READY);
  }

  private onEntryOver(): void {
    const { fightData: record } = fightDirector;
    if (!record) return;
    this.controls.slideIn();
    this.blessing.show(record);
    this.scheduleOnce(() => this.blessing.introduceOnce(() => fightDirector.begin()), START_DELAY);
  }

  private showRound(record: FightData, round: number): void {
    this._curRound = round;
    const label = part(this, 'lbRound');
    const text = sprintf_g(gutil_char('LYFIGHT_0'), round, record.fightLogic?.maxRound ?? '?');
    fill(this, { lbRound: record.fightLogic ? text : sprintf_g(gutil_char('LYFIGHT_2'), round) });
    fill(this, { 'jueZhanEffect/txt': duelText(record.fightType, round) });
    for (const row of this.artifacts) row.showCounts(round);
    this.controls.showJumpLock();
    label.scale = 1.35;
    tween(label).to(0.3, { scale: 1 }, { easing: 'backOut' }).start();
  }
}

/** Calls back when every asset has arrived or failed. */
function fetchAssets(groups: readonly AssetGroup[], done: (isComplete: boolean) => void): void {
  const assets = groups.flatMap((group) => group.assets);
  let left = assets.length;
  let isComplete = true;
  for (const { url, kind } of assets) {
    fightAssets.load(url, kind, (asset) => {
      isComplete &&= !!asset;
      if (--left === 0) done(isComplete);
    });
  }
}
