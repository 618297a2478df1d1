/** Global settings of the running client. The start-up steps and the platform's hooks set them. */
export const env = {
  /** Log and debug output are printed. Developers can switch it while the game runs. */
  GAME_DEBUG: Boolean(import.meta.env?.DEV),
  /** Developers' desktop run: the build configuration can be overridden from the device's storage, and keys work. */
  WEB_DESKTOP_TEST: false,
  /** Language of the texts and of the art that differs by language. */
  gutil_code: 'zh' as 'zh' | 'zh-tw' | 'en',

  /** If not 0, overrides the measured top inset of the device. */
  FIX_TOP_BANNER_DEBUG_VALUE: 0,
  /** 1 logs the cell of each tap on the world map; 2 does so instead of walking. */
  DEBUG_WORLD: 0,
  /** Whether the host draws a menu button over the game. The next field is its height, which the safe area excludes. */
  MENU_BUTTON: false,
  MENU_BUTTON_OFFSET: 0,

  /** Sounds go through the host's own audio contexts where it offers them. */
  DYNAMIC_AUDIO: true,
  /** Set on hosts that can't handle rapid changes of sound. */
  LIMIT_AUDIO: false,
  /** Set on hosts that can handle only a little network traffic at once. */
  LIMIT_NET_MODE: false,
};
