import { Backdrop, full, Skeleton } from '@/ui/kit';
import { Doors, type DoorList } from './doors';
import { LyMainPage } from './lyMainPage';

const ways: DoorList = [
  ['lyDFRecruit', 'ui:icon-candle-flame'],
  ['lyTJMain', 'ui:icon-bookshelf'],
  ['lyZSD', 'ui:icon-yin-yang'],
  ['lyDFGongMing', 'ui:icon-star-formation'],
];

/** The player's gods and demons, until they have a screen of their own. */
export default (
  <node name="lySMMain" {...full}>
    <LyMainPage />
    <Backdrop scene="violet" />
    <node bottom={520} height={0}>
      <Skeleton path="spine/liHui/dragon-head" />
    </node>
    <Doors list={ways} dotRoot="lySMMain" bottom={168} />
  </node>
);
