import { expect, it } from 'vitest';
import { alert, arrange, enter, finishBattle, isOpen, startBattle, until } from '#play';
import { fightMgr } from '@/battle/flow/fightMgr';
import { playback } from '@/battle/flow/playback';
import { EASY, HOPELESS, useMode } from '@/battle/flow/testing';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType } from '@/cards/formation/formationTypes';
import { gxls } from '@/game';

const { WAR } = EFightType;
const { DEFAULT, WAR1 } = EFormationType;
const ext = JSON.stringify({ group: 1 });

/** Stations the main team as the first group. It lasts for so many battles. */
async function station(battles: number): Promise<{ fought: number }> {
  await enter('rich');
  const team = formationMgr.get(DEFAULT);
  formationMgr.setWarFormationData([{ group: 1, cards: [...team] }]);
  await arrange(({ data }) => (data.formations[WAR1] = [...team]));
  const count = { fought: 0 };
  useMode(
    WAR,
    {
      isOneStep: true,
      settle: (_player, { result }) => ((count.fought += 1), { ext: { rate: 0.1, isAllDead: result.win } }),
    },
    {
      cardHpMpList: () => team.map(({ uniqueId }) => ({ uniqueId, hpPer: count.fought < battles ? 1 : 0 })),
    },
  );
  return count;
}

it('goes on until nobody of the group lives, and sums up the attack', async () => {
  const count = await station(3);
  await startBattle(WAR, { ext, monsterTeam: EASY });
  const result = await finishBattle();
  expect([count.fought, isOpen('lyFightSuccess')]).toEqual([3, true]);
  const { protectNum2 } = gxls.getter.getJmConfig();
  expect(result.textOf('desc')).toBe(
    `Groups routed: 3. Protection gained: ${3 * protectNum2}\nTaken from the guardian: 30.00%`,
  );
  expect(result.parts('zW')).toHaveLength(6);
  const [first, second] = result.parts('cell').map(({ node }) => node);
  expect(second!.x - first!.x).toBeGreaterThanOrEqual(first!.width);
});

it('ends when the player withdraws', async () => {
  const count = await station(9);
  await startBattle(WAR, { ext, monsterTeam: HOPELESS });
  await until(() => playback.director!.isPlaying);
  expect(fightMgr.escapeAlert()).toBe(true);
  await alert.confirm();
  await until(() => fightMgr.hasResultLayer);
  expect(count.fought).toBe(1);
});
