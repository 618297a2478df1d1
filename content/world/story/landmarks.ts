import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import { EWorldEventBaseType, EWorldNpcType, EWorldNpcUnlockType } from '@/world/worldTypes';
import { pointId } from '../../shell/points';
import { jade, starSouls } from '../../social/tasks/goods';
import { t, table, type TableSource } from '../../table';
import { site } from '../maps/sites';
import { building, event, worldRowId } from './placing';
import type { Tale } from './tale';

const { CITY, BUILDING_RES, TRANSPORT, WU_TA, DONG_TIAN } = EWorldNpcType;

/** The story of an array's waking, shown line by line. */
const WAKING = t(
  '你拂去石上的尘土。\n阵纹一道接一道亮起，\n像是认出了你手中的火。\n从此，此界各处瞬息可至。',
  'You brush the dust from the stone.\nOne by one its lines begin to glow,\nas if they knew the flame you carry.\nEvery road in this world is now one step long.',
);

/** What the keeper of a city's treasure house says. */
const TREASURER = t(
  '入库验印，出库验钱。\n随便看，手放袖外。',
  'A seal to enter, coin to leave. Look, but roll up your sleeves.',
);

export const LANDMARKS = ['array', 'field', 'city', 'mine', 'spring', 'tower', 'cave'] as const;
type Landmark = (typeof LANDMARKS)[number];

/** The NPC id of a landmark. The array's and the spring's unlock events have the same id. */
export const landmarkId = (worldId: number, name: Landmark): number =>
  worldRowId(worldId, 0, 1 + LANDMARKS.indexOf(name));

/** The buildings of a world that the main line doesn't lead to. */
export function landmarksOf({ worldId, chapters, places }: Tale): TableSource[] {
  const id = (name: Landmark) => landmarkId(worldId, name);

  /** It opens one level after its area. */
  const byLevel = (name: keyof Tale['places'], type: EWorldNpcType) => {
    const at = site(worldId, name);
    const unlock = {
      unlockType: EWorldNpcUnlockType.POINT,
      point: pointId('actorLevel'),
      para: chapters[at.area - 1]!.level + 1,
    };
    const [title, desc] = places[name];
    const offer = type === CITY ? TREASURER : undefined;
    return building({ id: id(name), type, model: name, ...unlock, name: title, desc, offer }, at);
  };
  const byEvent = (name: Landmark) => ({
    id: id(name),
    model: name,
    unlockType: EWorldNpcUnlockType.EVENT,
    para: id(name),
  });

  const array = {
    name: t('传送阵', 'Transfer array'),
    desc: t('阵纹一亮，此界各处瞬息可至。', 'Once it is awake, every place in this world is one step away.'),
  };
  const spring = { name: places.spring[0], desc: places.spring[1] };
  const towers = [
    ['tower', EWorldBuildingType.WU_TA],
    ['cave', EWorldBuildingType.DONG_TIAN],
  ] as const;

  return [
    ...byLevel('field', BUILDING_RES),
    ...byLevel('city', CITY),
    ...byLevel('mine', BUILDING_RES),
    ...byLevel('tower', WU_TA),
    ...byLevel('cave', DONG_TIAN),
    table(
      EXlsName.WORLD_BUILDING,
      towers.map(([name, type]) => ({
        id: id(name),
        mapId: worldId,
        type,
        txtBuilding: id(name),
        unlockReward: [starSouls(worldId)],
      })),
    ),

    ...building(
      { ...byEvent('array'), ...array, type: TRANSPORT, remark: t('从这里，一步千里。', 'Miles in a step.') },
      site(worldId, 'array'),
    ),
    ...event(
      { id: id('array'), ...array, desc: WAKING, type: EWorldEventBaseType.TRANSMISSION, position: id('array') },
      [{ label: t('唤醒', 'Waking'), npcUnlock: id('array'), goods: [jade(20)] }],
    ),

    ...building(
      {
        ...byEvent('spring'),
        ...spring,
        type: BUILDING_RES,
        worldAddition: 300,
        remark: t('好浓的灵气。', 'Such pure air.'),
      },
      site(worldId, 'spring'),
    ),
    ...event(
      { id: id('spring'), ...spring, type: EWorldEventBaseType.EXPLORE, position: id('spring'), collect: id('spring') },
      [{ label: t('疏通', 'Clearing'), npcUnlock: id('spring'), goods: [[EResourceId.XIU_WEI, 600 * worldId ** 3]] }],
    ),
  ];
}
