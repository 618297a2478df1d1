import { EXlsName } from '@/config/xlsName';
import { table } from '../table';

const tab = 'Canvas/uiroot/pfMainUIRoot';

/** What guides and hints point at. */
export const targets = {
  bagButton: { id: 1, _path: `${tab}/frame/panel_bottomSmall/row/content/lyBag` },
  /** The second cell of a new player's bag. */
  casket: { id: 2, _path: 'lyBag/panel/grid/content/&2/pfItem' },
  useCasket: { id: 3, _path: 'lyItemDetailBox/kuang/pfItemDetailBtns/useBtn' },
  closeBag: { id: 4, _path: 'lyBag/titleBar/btnClose' },
  homeTab: { id: 5, _path: `${tab}/frame/bar/panel_bottom/lyDFMain` },
  worldTab: { id: 6, _path: `${tab}/frame/bar/panel_bottom/lyWJMain` },
  mainTask: { id: 7, _path: `${tab}/center/panelCenter/lyWJMain/hud/panelTask/btnWJContent` },
  claimTask: { id: 8, _path: 'lyWJRenWu/sheet/btn' },
  alchemy: { id: 11, _path: `${tab}/center/panelCenter/lyDFMain/SV/content/valley/panelBtns/lyMakeMain` },
} as const;

export default table(EXlsName.GUIDE_PATH, Object.values(targets));
