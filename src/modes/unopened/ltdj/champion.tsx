import { PlayerFigure, PlayerHead } from '@/player/head';
import { ink, Panel, type Place, type PrefabChildren, size, Text } from '@/ui/kit';

/** A winner's figure above a card with his head, name, level, realm and server. */
export const Champion = ({ children, ...place }: Place & { children?: PrefabChildren }) => (
  <node name="winner" {...place}>
    <PlayerFigure y={-260} scale={0.8} />
    <Panel ground="framed" y={-380} width={480} height={150}>
      <PlayerHead x={-170} scale={0.9} />
      <Text name="userName" tid="LTDJ_OPEN_SLOT" x={-96} y={38} align="left" bold width={310} height={40} />
      <Text name="lv" x={-96} align="left" size={size.small} width={130} height={32} />
      <Text name="jingjie" x={214} align="right" size={size.small} width={176} height={32} />
      <Text name="serverName" x={-96} y={-38} align="left" size={size.small} color={ink.gold} width={310} height={32} />
    </Panel>
    {children}
  </node>
);
