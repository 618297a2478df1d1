// Azhao's guide to the first hall.
import { EXlsName } from '@/config/xlsName';
import { azhao, guide } from '../../shell/guides';
import { t, table } from '../../table';
import { id } from './plot';

export const [FINDS_GUIDE, MAP_GUIDE] = [id(200), id(210)];
const MAP_BUTTON = id(200);

/** A guide that a reload has interrupted starts again on the main screen, where it finds no run and is skipped. */
const inRun = { stowStep: 'lyBuildingEventMain' };

// prettier-ignore
export default [
  table(EXlsName.GUIDE_PATH, [{ id: MAP_BUTTON, _path: 'lyBuildingEventMain/content/sides/tools/btnMap' }]),
  ...guide(EXlsName.GLOBAL_GUIDE, FINDS_GUIDE, azhao, [
    [{ does: 'text', ...inRun, text: t('一把钥匙！它只在这里有用。别的收获，什么时候走都是你的。', 'A key! It only works in here. Everything else that you find is yours, whenever you leave.') }],
  ]),
  ...guide(EXlsName.GLOBAL_GUIDE, MAP_GUIDE, azhao, [
    [{ does: 'finger', ...inRun, button: MAP_BUTTON, text: t('错过了岔路？地图能带你回到走过的地方。', 'Missed a branch? The map takes you back to any place you have been.') }],
  ]),
];
