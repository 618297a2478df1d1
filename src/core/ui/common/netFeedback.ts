import { netUI } from '@/net/netUI';
import { PRIORITY } from '../../constants/layers';
import { gui } from '../gui';
import { rcTips } from '../helpers/rcTips';

/** How the connection to the game server reaches the player. */
Object.assign(netUI, {
  showTips: (text) => gui.showTips(text),
  rcTips,
  loading: (argument) => gui.loading(argument, PRIORITY.NET),
  alert: ({ content, ok: [text, cb] }) => gui.alert({ content, ok: { text, cb } }, PRIORITY.NET, 'NET'),
} satisfies Partial<typeof netUI>);
