import { parameters } from '../parameters';

export default parameters({
  // Where there is more room for cards
  shenMoExpansion: [4, 6951],
});
