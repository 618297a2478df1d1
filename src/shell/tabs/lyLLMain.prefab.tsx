import { Backdrop, full } from '@/ui/kit';
import { Doors, type DoorList } from './doors';
import { LyMainPage } from './lyMainPage';

const trials: DoorList = [
  ['lyLLClimbingTower', 'ui:icon-stone-tower'],
  ['lyLLZiYuanFuBen', 'ui:icon-mountain-cave'],
  ['lyLLArenaMain', 'ui:icon-crossed-swords'],
  ['lyXinMoChallenge', 'ui:icon-shadow-follower'],
  ['lyYYMain', 'ui:icon-cloud-ring'],
  ['lyQXMain', 'ui:icon-stairs'],
  ['lyBZSMain', 'ui:icon-mountains'],
  ['lyDYZSMain', 'ui:icon-big-wave'],
];

/** Trials, until they have a screen of their own. */
export default (
  <node name="lyLLMain" {...full}>
    <LyMainPage />
    <Backdrop scene="fire" />
    <Doors list={trials} dotRoot="lyLLMain" bottom={168} />
  </node>
);
