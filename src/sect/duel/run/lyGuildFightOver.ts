import { assign } from '@/core/data/objects';
import { getItemIconByID, gui, gutil_char, sprintfRich } from '@/game';
import { fill, type Layers, type Node, part, type Skeleton, tween, UIBase } from '@/ui';
import { byLanguage } from '@/core/text/byLanguage';
import { PfPlayerModelBig } from '@/player/head';
import { serverNameOf } from '@/ranks/kit';
import { guildFightMgr } from '../guildFightMgr';
import { type DuelOutcome, GuildFightEvent } from '../guildFightProto';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuildFightOver: { over: boolean; data: DuelOutcome };
  }
}

/** Sums up a run, and gives up the match. */
export class LyGuildFightOver extends UIBase {
  content!: Node;
  light!: Skeleton;

  override init({ data }: Layers['lyGuildFightOver']): void {
    this.content.scale = 0.2;
    tween(this.content)
      .to(0.1, { scale: 1 })
      .call(() => this.light.play('chuxian|chixu'))
      .start();
    part(this, 'pfPlayerModelBig', PfPlayerModelBig).init();
    this.show(data);
    fill(this, { btnClose: () => gui.closeLayer(this) });
    assign(guildFightMgr, { matchGuildInfo: {}, matchEnemies: [] });
    guildFightMgr.sendGetInfo();
  }

  private show({ killCount = 0, rewards = [], getScore = 0, loseScore = 0 }: DuelOutcome): void {
    const { name = '', sid = 0 } = guildFightMgr.resultInfo ?? {};
    const server = serverNameOf(sid);
    const [prize] = rewards;
    fill(this, {
      summary: killCount
        ? sprintfRich(gutil_char('LYGUILDFIGHT_14'), server, name, killCount)
        : sprintfRich(gutil_char('LYGUILDFIGHT_62'), server, name),
      prize: !!prize,
      'prize/icon': { frame: prize?.id ? getItemIconByID(prize.id) : null },
      'prize/colon': byLanguage('：', ':'),
      'prize/num': `+${prize?.num ?? 0}`,
      score: `+${getScore}`,
      sectScore: `-${loseScore}`,
      streak: { show: killCount > 1, text: killCount },
    });
  }

  override onClose(): void {
    this.emit(GuildFightEvent.REFRESH_BATTLE_FIGHT);
  }
}
