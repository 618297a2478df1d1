import { PlayerHead } from '@/player/head';
import { ink, Panel, type Place, size, Sprite, Text } from '@/ui/kit';

interface PlaceRowProps extends Place {
  /** The player's own place, below the list. */
  own?: boolean;
}

/** The place of a fighter or of a sect on the paper of a dialog. */
export const PlaceRow = ({ own = false, ...place }: PlaceRowProps) => (
  <Panel ground={own ? 'inset' : 'rowPaper'} name="rankItem" width={584} height={108} {...place}>
    <node name="imgRank" x={-250} width={64} height={64}>
      <Sprite />
    </node>
    <Text name="lbRank" x={-250} bold color={ink.darkTitle} width={80} height={44} />
    {own && <Text name="lbEmpty" text="–" x={-250} bold color={ink.darkTitle} width={80} height={44} />}
    <PlayerHead name="head_personal" x={-164} scale={0.74} canTouch />
    <node name="head_guild" x={-164} width={84} height={84}>
      <Sprite />
    </node>
    <node name="node_info" width={584} height={108}>
      <Text name="lbl_name" left={184} y={30} align="left" bold color={ink.dark} width={216} height={34} wrap={false} />
      <Text name="lbl_faction" left={184} align="left" size={size.note} color={ink.dark} width={216} height={28} />
      <Text
        name="lbl_server"
        left={184}
        y={-30}
        align="left"
        size={size.note}
        color={ink.darkFaint}
        width={216}
        height={28}
      />
      <Text
        name="lbl_title"
        right={22}
        y={20}
        align="right"
        size={size.note}
        color={ink.darkFaint}
        width={150}
        height={28}
      />
      <Text name="lbl_score" right={22} y={-14} align="right" bold color={ink.darkTitle} width={150} height={38} />
    </node>
    {own && <Text name="lbNoFaction" tid="LYWMZB_NO_SECT" color={ink.darkFaint} width={540} height={40} />}
  </Panel>
);
