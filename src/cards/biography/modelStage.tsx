import { ink, outlined, type PrefabChildren, size, Text } from '@/ui/kit';
import { CardStage } from '../detail/cardStage';

/** The stage of a biography's pages. It says why the power differs from that of the player's own card. */
export const ModelStage = ({ children }: { children?: PrefabChildren }) => (
  <CardStage>
    <Text
      name="powerNote"
      tid="CARD_MODEL_POWER"
      bottom={62}
      width={440}
      height={30}
      size={size.note}
      color={ink.text}
      {...outlined}
    />
    {children}
  </CardStage>
);
