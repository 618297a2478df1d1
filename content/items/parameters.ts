import { MORE_ROOM } from '../cards/links';
import { parameters } from '../parameters';

export default parameters({
  // The links that offer more room for cards.
  shenMoExpansion: [MORE_ROOM, 6951],
});
