// How the formation screen arranges the groups of the sect war.
import { EFormationAssistType } from '@/cards/cardTypes';
import { formationMgr } from '@/cards/formation/formationMgr';
import { addFormationMode } from '@/cards/formation/formationModes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { cardStorage } from '@/cards/store/cardStorage';

const { WAR1, WAR8 } = EFormationType;
const GROUPS = Array.from({ length: WAR8 - WAR1 + 1 }, (_, index): EFormationType => WAR1 + index);

const isElsewhere = (uniqueId: string, type: EFormationType): boolean =>
  GROUPS.some((other) => other !== type && formationMgr.exist_formations_line(uniqueId, other));

// A card stands in one group only.
for (const type of GROUPS)
  addFormationMode(type, {
    cards: (camp) => cardStorage.getCardUids(EFormationAssistType.SELF, camp).filter((uid) => !isElsewhere(uid, type)),
    mayBeEmpty: true,
    saveTid: 'LYFORMATION_6',
  });
