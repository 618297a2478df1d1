import { expect, it } from 'vitest';
import '#content/testing';
import { monsterBattleTeam } from '@/battle/attributes/battleTeam';
import { playerTeam, samplePlayer } from '@/battle/attributes/samplePlayer';
import { FightManager } from '@/battle/sim/fightManager';
import { seed } from '@/battle/sim/random';
import { battleOptions } from '@/battle/sim/randomTeams';
import { gxls } from '@/config/gxls';
import { runsOf, stepButtons } from '@/world/city/cityRules';
import { enemyOf } from '@/world/worldRules';

const PLAYERS = 10;
/** A run is meant for a player who is a little above its boss. */
const LEVELS_AHEAD = 3;

it('players a few levels above a run’s boss usually finish it with the wounds that they carry', () => {
  const outcomes = [1, 2, 3].flatMap(runsOf).map(({ id, events }) => {
    const enemies = events
      .flatMap(stepButtons)
      .map(enemyOf)
      .filter((enemy) => typeof enemy === 'number');
    const teams = enemies.map((enemy) => gxls.getter.getMonsterTeamById(enemy));
    let finished = 0;
    for (let number = 0; number < PLAYERS; number++) {
      const player = playerTeam(samplePlayer(seed(id + number), teams.at(-1)![1] + LEVELS_AHEAD));
      const winsAll = teams.every((team) => {
        const battle = new FightManager(structuredClone(player), monsterBattleTeam(team), battleOptions(number));
        battle.autoRun();
        const { win, self } = battle.getCurInfo();
        player.cards = player.cards.flatMap((card) => {
          const curHp = self.find(({ position }) => position === card.opts.position)?.hp ?? 0;
          return curHp > 0 ? { ...card, opts: { ...card.opts, curHp } } : [];
        });
        return win;
      });
      finished += Number(winsAll);
    }
    return { id, finished: finished / PLAYERS };
  });
  expect(outcomes.filter(({ finished }) => finished < 0.6)).toEqual([]);
});
