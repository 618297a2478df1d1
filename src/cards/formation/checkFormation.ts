import { EMgr, EXlsName, gmgr, gui, gutil_char, gxls, PRIORITY } from '@/game';
import type { FightType } from '@/battle/flow/flowTypes';
import { hasFallen } from '../battleCard';
import { EFormationAssistType } from '../cardTypes';
import { cardStorage } from '../store/cardStorage';
import { formationMgr } from './formationMgr';
import { EFormationType } from './formationTypes';

/** Whether anybody alive stands in a battle's formation; if not, the player is asked to see to it. */
export function checkFormation(
  type: FightType,
  formationType = gxls.getter.getByIdAndName(EXlsName.FIGHT_TYPE_PARA, type)?.formation ?? EFormationType.DEFAULT,
): boolean {
  const { hmp = {} } = gmgr.get(EMgr.FIGHT)?.getFormationExt(type) ?? {};
  const team = formationMgr
    .get(formationType)
    .filter((entry) => cardStorage.getCardByUid(entry.uniqueId, entry.type ?? EFormationAssistType.SELF));
  if (team.some(({ uniqueId }) => !hasFallen(hmp[uniqueId]))) return true;

  const content = gutil_char(team.length ? 'LYFORMATION_14' : 'LYFORMATION_15');
  const arrange = () => gui.openLayer('lyFormationMain', { formationType, type });
  gui.alert(
    { content, enableClose: true, ok: { text: gutil_char('OK'), cb: arrange }, cancel: { text: gutil_char('CANCLE') } },
    PRIORITY.ALERT,
    'FORMATION',
  );
  return false;
}
