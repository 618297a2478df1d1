import { PlayerHead } from '../head';
import { PfAvatarFrame } from './framePages';
import { LookCell, LookSheet } from './lookPieces';

export default (
  <LookSheet
    name="pfAvatarFrame"
    page={PfAvatarFrame}
    picture={<PlayerHead scale={1.15} />}
    cell={
      <LookCell>
        <PlayerHead scale={0.9} />
      </LookCell>
    }
  />
);
