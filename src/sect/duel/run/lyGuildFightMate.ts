import { EMgr, EStatusCode, gmgr, gui, sprintf_g } from '@/game';
import { fill, type Layers, type Node, part, type Skeleton, UIBase, UIType } from '@/ui';
import { PfPlayerModelBig } from '@/player/head/pfPlayerModelBig';
import { userMgr } from '@/player/userMgr';
import { serverNameOf } from '@/ranks/kit';
import { zmIconById } from '../../sectHelpers';
import { guildFightMgr } from '../guildFightMgr';
import { type DuelSect, GuildFightEvent } from '../guildFightProto';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `quick` presents a match that the player already holds. */
    lyGuildFightMate: { quick: boolean } | void;
  }
}

const LONGEST_SEARCH = 15;
const ROLL = 0.15;
/** The crests that roll by in each slot. */
const CRESTS = { left: [1, 2, 3], right: [4, 5, 6] } as const;

const serverLine = (sid: number) => sprintf_g('LYGUILDFIGHT_68', sid, serverNameOf(sid));

/** Looks for a rival sect. Its skeleton's events lead through it, up to the gate of the rival. */
export class LyGuildFightMate extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  fight!: Skeleton;
  left!: Node;
  right!: Node;

  private _isQuick = false;
  private _rolled = 0;

  override init(params?: Layers['lyGuildFightMate']): void {
    this._isQuick = !!params?.quick;
    this.on(GuildFightEvent.MATCH, (answer) => {
      if (answer.type) this.scheduleOnce(() => this.present(answer.data.info), 2);
      else if (answer.data === EStatusCode.BATTLE_MATCHED) this.resume();
      else if (answer.data) this.scheduleOnce(() => gui.closeLayer(this), 2);
    });
    this.scheduleOnce(() => {
      gui.tidTip('LYGUILDFIGHT_56');
      gui.closeLayer(this);
    }, LONGEST_SEARCH);
    part(this, 'pfPlayerModelBig', PfPlayerModelBig).init();
    this.showCrests(0);
    this.fight.onEvent = (event) => this.onStep(event);
    this.fight.play('animation|animation2');
    if (this._isQuick) this.scheduleOnce(() => this.present(guildFightMgr.matchGuildInfo), 1);
  }

  /** The player holds a match. If its answer was lost, the screen below opens the gate once it hears of it. */
  private resume(): void {
    if (guildFightMgr.isMatched) return this.present(guildFightMgr.matchGuildInfo);
    guildFightMgr.sendGetInfo();
    gui.closeLayer(this);
  }

  private onStep(event: string): void {
    if (event === 'effect') {
      const { servId } = gmgr.get(EMgr.ACCOUNT);
      fill(this, { me: true, 'me/who': userMgr.getUserData()?.name ?? '', 'me/server': serverLine(servId) });
      if (this._isQuick) return;
      this.schedule(this.roll, ROLL);
      guildFightMgr.sendMatch();
    } else if (event === 'effect2') fill(this, { me: false, enemy: false, slots: false, pfPlayerModelBig: false });
    else if (event === 'effect3') {
      gui.closeLayer(this);
      gui.openLayer('lyGuildFightChallenge');
    }
  }

  private roll(): void {
    this._rolled += 1;
    this.showCrests(this._rolled);
  }

  /** The slots change in turn. */
  private showCrests(step: number): void {
    const crestAt = (crests: readonly number[], at: number) => ({ frame: zmIconById(crests[Math.floor(at / 2) % 3]) });
    fill(this.left, { crest: crestAt(CRESTS.left, step + 1) });
    fill(this.right, { crest: crestAt(CRESTS.right, step) });
  }

  private present({ name = '', sid = 1, icon = 1 }: DuelSect = {}): void {
    this.unschedule(this.roll);
    this.left.x = 0;
    fill(this, {
      'slots/right': false,
      'slots/left/crest': { frame: zmIconById(icon) },
      enemy: true,
      'enemy/who': name,
      'enemy/server': serverLine(sid),
      hint: false,
    });
    this.scheduleOnce(() => this.fight.play('animation3'), 0.5);
  }
}
