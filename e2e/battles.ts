import { md5 } from 'js-md5';
import { monsterBattleTeam } from '@/battle/attributes/battleTeam';
import { playerTeam, samplePlayer } from '@/battle/attributes/samplePlayer';
import { FightManager } from '@/battle/sim/fightManager';
import { seed } from '@/battle/sim/random';
import { battleOptions } from '@/battle/sim/randomTeams';
import { loadArchive } from '@/config/archive';
import { gxls } from '@/config/gxls';
import { getRandomNum } from '@/core/math/random';

/** A player's cards against monsters of their level: a digest of all attributes, of their power and of the whole battle. */
function battle(number: number): string {
  const { getter } = gxls;
  const draw = seed(number);
  const roleLv = getRandomNum(1, 100, draw());
  const self = playerTeam(samplePlayer(draw, roleLv));
  const monsters = monsterBattleTeam(getter.transformMonsterTeam(getRandomNum(1001, 1030, draw()), { roleLv }));
  const fight = new FightManager(self, monsters, battleOptions(number));
  fight.autoRun();
  return md5(JSON.stringify([self, monsters, getter.calcICardsCE(self.cards), fight.getCurInfo(), fight.getReports()]));
}

export const battles = (count: number): string[] => Array.from({ length: count }, (_, number) => battle(number));

/** Runs the battles in a page, which has to load the tables first. */
export async function battlesWith(archive: string, count: number): Promise<string[]> {
  loadArchive(new Uint8Array(await (await fetch(archive)).arrayBuffer()));
  return battles(count);
}
