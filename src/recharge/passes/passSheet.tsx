import {
  ActivityHeader,
  type EmblemProps,
  Enter,
  full,
  ink,
  Note,
  Panel,
  Rich,
  size,
  Sprite,
  TabRow,
  TextButton,
} from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { PassTrack } from '../kit/passTrack';

/** The layout of a `PassPage`. */
export const PassSheet = ({ art, ring }: Pick<EmblemProps, 'art' | 'ring'>) => (
  <>
    <ActivityHeader top={50} art={art} ring={ring} />
    <node name="premium" x={-176} top={298} width={320} height={48}>
      <Sprite frame="ui:panel" />
      <Rich name="paidTotal" imageAtlas="items" size={size.body} color={ink.gold} width={292} height={44} />
    </node>
    <Panel name="sheet" top={424} bottom={12} width={688}>
      <Enter />
      <TabRow tabWidth={150} />
      <PassTrack top={12} bottom={124} />
      <node name="foot" bottom={12} width={656} height={104}>
        <node name="purchase" {...full}>
          <Note tid="LYBATTLEPASS_11" left={8} width={110} height={60} />
          <GoodsRow name="payReturn" left={126} width={190} cell={80} />
          <TextButton name="btnUnlock" right={12} width={300} />
        </node>
        <TextButton name="btnClaimAll" tid="GETALL" width={300} />
      </node>
    </Panel>
  </>
);
