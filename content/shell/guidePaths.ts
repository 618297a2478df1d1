import { EXlsName } from '@/config/xlsName';
import { table } from '../table';

const main = 'Canvas/uiroot/pfMainUIRoot';
const tabs = `${main}/frame/bar/panel_bottom`;
const home = `${main}/center/panelCenter/lyDFMain/SV/content/valley`;
const trials = `${main}/center/panelCenter/lyLLMain/SV/panelBtns`;
const world = `${main}/center/panelCenter/lyWJMain/hud`;
const cards = `${main}/center/panelCenter/lySMMain`;
const training = `${main}/center/panelCenter/lyXLMain/stage`;

const paths = {
  worldTab: `${tabs}/lyWJMain`,
  cardsTab: `${tabs}/lySMMain`,

  firstSteps: `${main}/frame/panel_left/column/view/contentLeft/lyActivityBeginners`,

  terrace: `${home}/lyDFRecruit`,
  alchemy: `${home}/panelBtns/lyMakeMain`,
  altars: `${home}/panelBtns/lyDFGuanShenTai`,
  resonance: `${home}/panelBtns/lyDFGongMing`,
  sect: `${home}/panelBtns/lyZMMain`,
  prayers: `${home}/panelBtns/lyXBMain`,

  tower: `${trials}/lyLLClimbingTower`,
  resourceRealms: `${trials}/lyLLZiYuanFuBen`,
  heartDemons: `${trials}/lyXinMoChallenge`,
  battlefield: `${trials}/lySGZCMain`,
  spiritTowers: `${trials}/lySLMJMain`,
  arena: `${trials}/lyLLArenaMain`,
  roaming: `${trials}/lyYYMain`,
  seekers: `${trials}/lyQXMain`,
  crossServer: `${trials}/lyYYZCMain`,

  mainTask: `${world}/panelTask/btnWJContent`,
  meditation: `${world}/btnDZXL`,
  godTravel: `${world}/btnSYMain`,
  dispatch: `${world}/btnMissions`,
  duel: `${world}/columns/small_left/lyTDPBag`,

  formation: `${cards}/foot/btnFormation`,
  firstCard: `${cards}/panel/content/pfSMMainCardList/grid/content/&1/pfCard`,

  artifacts: `${training}/btns/btn0`,
  spells: `${training}/btns/btn2`,
  spiritVeins: `${training}/btnsR/lyDTMainFD`,
  pastimes: `${training}/btnsR/lyMiniGameMain`,

  drawTen: 'lyDFRecruit/content/pfDFRecruit/uiOpaCity/draw/ten/button',
  nineDepths: 'lyDFRecruit/content/pfDFRecruit/uiOpaCity/pools/pool2',
  drawOne: 'lyDFRecruit/content/pfDFRecruit/uiOpaCity/draw/one/button',
  keepCards: 'lyDFRecruitAction/results/buttons/btnNormalOne',
  leaveTerrace: 'lyDFRecruit/pfTapGroupLayer/btnBack',
  fillFormation: 'lyFormationMain/page/foot/btnQuickSet',
  saveFormation: 'lyFormationMain/page/foot/btnSave',
  leaveFormation: 'lyFormationMain/titleBar/btnClose',
  taskButton: 'lyWJRenWu/sheet/btn',
  leaveVictory: 'lyFightSuccess/content/bottomNode/pfFightSuccess/sheet/btns/btnClose',
  levelUp: 'lySMCardDetail/content/pfSMCardDeTailAttr/panel/btnUp',
  pills: 'lyDZXLMain/node/buttons/btnDY',
  breakThrough: 'lyDZXLMain/node/buttons/btnBreak',
};

/** What guides and hints point at. */
export type Target = keyof typeof paths;

export const pathId = (target: Target): number => Object.keys(paths).indexOf(target) + 1;

export default table(
  EXlsName.GUIDE_PATH,
  Object.values(paths).map((_path, index) => ({ id: index + 1, _path })),
);
