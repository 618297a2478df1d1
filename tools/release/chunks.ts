/** How the production build groups the code that start-up needs. Every other screen stays a chunk of its own. */

const path = (pattern: string) => new RegExp(pattern.replaceAll('/', '[\\\\/]'));
const prefabs = (...names: string[]) => `/(${names.join('|')})\\.prefab\\.tsx`;

/**
 * Each group also takes whatever its modules import, unless an earlier group has it. A new manager or rule therefore
 * joins its group by itself and adds no request.
 */
const groups = {
  /** The libraries and the base layers that every screen needs. */
  base: path('/src/(engine|core|config|ui)/(?!.*\\.(prefab\\.tsx|css))'),
  /** The code that runs until the update scene shows. */
  start: path(
    `/src/startup/openGame|/src/ui/.*\\.prefab\\.tsx|${prefabs('scbegin', 'scupdate', 'pfMarquee', 'pfMoney(List|Item)')}`,
  ),
  /** The message classes are as large as the managers, and change less often. */
  messages: path('/src/net/proto/messages\\.js'),
  /** All skeleton rules are consulted for any skeleton, so they load together. */
  skeletons: path('/content/.*\\.skeletons\\.ts'),
  /** Only a player of traditional Chinese downloads these rules. */
  traditionalFonts: path('/@fontsource/[\\w-]+-tc/.*\\.css'),
  fonts: path('/(@fontsource/.*|src/engine/text/english)\\.css'),
  /** The code downloaded during the update scene's entrance: managers, shared prefabs and the main screen. */
  game: path(
    `/src/managers\\.ts|/src/shell/(main|home|buttons)/.*\\.prefab\\.tsx|${prefabs(
      'lyCommonUI\\w+',
      'pfItem',
      'pfCardPulicAsset',
      'pfPaiHangBang',
      'pfFighExtAssets',
      'pfDownloadSubPackage',
    )}`,
  ),
};

export const chunkGroups = Object.entries(groups).map(([name, test]) => ({ name, test }));
