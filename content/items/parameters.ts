import { parameters } from '../parameters';

export default parameters({
  // The links that offer more room for cards.
  shenMoExpansion: [4, 6951],
});
