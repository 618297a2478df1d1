/*
 * Turns the scripted constants of the first fight into two battle sides, the player's first. The
 * ordinary card getter builds each card, and the script's hp and mp then replace the calculated
 * ones, so that the fixed damage figures in the script fit the board.
 */
import { EXlsName, getTxt, gxls } from '@/game';
import type { CardRecord } from '@/battle/sim/terms/battleInput';
import { ECardSimpleType, type FightRole, type FightSides } from '../flowTypes';
import { FIRST_FIGHT_DATA, type ScriptedCard } from './firstFightData';
import { localRole } from './localSides';

/**
 * Level 1 and star 1 only supply the other attributes. `hp` goes into both `baseAttr` and `curHp`,
 * so card 4201 starts with 7,000,000 of 7,000,000.
 */
function cardOf({ id, hp, mp, position }: ScriptedCard): CardRecord {
  const card = gxls.getter.getCard(id, { lv: 1, star: 1, position });
  return { ...card, baseAttr: { ...card.baseAttr, hp }, opts: { position, curHp: hp, curMp: mp } };
}

/** The sides of the opening story's battle. A player without a character yet has no looks. */
export function firstFightSides({ name, icon, model, gender, clothes, plat }: Partial<FightRole> = {}): FightSides {
  const { role, cards } = FIRST_FIGHT_DATA;
  const boss = gxls.getter.getByIdAndName(EXlsName.CARD_BASE, role[1].model.actor);
  const bossLook = {
    name: getTxt(EXlsName.TXT_CARD, boss?.txtCard),
    icon: boss?.cardHeadCircle,
    model: role[1].model,
  };
  // Both scripted levels are 0, so the attributes are calculated for level 1. The player's `lv` is
  // then set back to 0, while the boss keeps 1.
  return [
    {
      role: { ...localRole(1), lv: role[0].lv, name, icon, gender, clothes, plat, model: model ?? role[0].model },
      cards: cards[0].map(cardOf),
      simple: ECardSimpleType.CARD,
    },
    {
      role: { ...localRole(role[1].lv || 1), ...bossLook },
      cards: cards[1].map(cardOf),
      simple: ECardSimpleType.BOSS,
    },
  ];
}
