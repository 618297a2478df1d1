/*
 * Lays out the dialog that leads to the store, with `btnJump` as the one node its class asks for.
 */
import { CloseButton, ink, Panel, ref, SignButton, size, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { LyTapTapJump } from './lyTapTapJump';

/**
 * The emblem is 176 high and starts 88 above the panel's top edge, so half of it stands out. The
 * title at 104 clears the 88 that reach inside.
 */
export default (
  <node name="lyTapTapJump">
    <LyTapTapJump btnJump={ref('btnJump')} />
    <Panel ground="dialog" width={600} height={460}>
      <node width={176} height={176} top={-88}>
        <Sprite frame="ui:round" />
        <node width={112} height={112}>
          <Sprite frame="ui:icon-laurel-crown" color={ink.gold} />
        </node>
      </node>
      <SignButton name="btnClose" sign="close" top={8} right={8}>
        <CloseButton />
      </SignButton>
      <Title tid="LYTAPTAPJUMP_0" top={104} size={size.title} />
      <Text tid="LYTAPTAPJUMP_1" top={196} width={480} lineHeight={38} />
      <TextButton name="btnJump" tid="LYTAPTAPJUMP_2" bottom={40} width={260} />
    </Panel>
  </node>
);
