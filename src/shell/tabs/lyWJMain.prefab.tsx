import { Backdrop, full } from '@/ui/kit';
import { Doors, type DoorList } from './doors';
import { LyMainPage } from './lyMainPage';

const places: DoorList = [
  ['lyDZXLMain', 'ui:icon-meditation'],
  ['lyWJRenWu', 'ui:icon-tied-scroll'],
  ['lySYMain', 'ui:icon-cloud-ring'],
  ['lyMissionsMain', 'ui:icon-horse-head'],
  ['lyLPMain', 'ui:icon-compass'],
  ['lyActivityQMSY', 'ui:icon-journey'],
];

/** The world, until there is a map. */
export default (
  <node name="lyWJMain" {...full}>
    <LyMainPage />
    <Backdrop scene="dusk" />
    <Doors list={places} dotRoot="lyWJMain" bottom={168} />
  </node>
);
