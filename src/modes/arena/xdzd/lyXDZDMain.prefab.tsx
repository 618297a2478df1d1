/*
 * Sets up the tournament's main screen with three tabbed pages. The hall's button opens pages by
 * index, so reordering them changes where it leads.
 */
import { TapScreen } from '@/ui/kit';
import { XdzdDot } from './xdzdStore';

export default (
  <TapScreen
    name="lyXDZDMain"
    scene="tournament"
    pages={[
      { layerName: 'pfXDZDDaTing', tid: 'LYXDZDMAIN_0', btnSpf: ['ui:icon-laurel-crown'], redKey: XdzdDot.HALL },
      { layerName: 'pfXDZDGuess', tid: 'LYXDZDMAIN_1', btnSpf: ['ui:icon-crossed-swords'], redKey: XdzdDot.BETS },
      { layerName: 'pfXDZDSaiCheng', tid: 'LYXDZDMAIN_2', btnSpf: ['ui:icon-podium'] },
    ]}
  />
);
