/*
 * Lays out the dialog for one entry: a wide picture, the item icon on its quality background over
 * the picture's lower left corner, then name, description and a closing button. `LyTJDetail` fills
 * the nodes by name, so a renamed node needs the same change there.
 */
import { CloseButton, Divider, ink, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyTJDetail } from './lyTJDetail';

export default (
  <node name="lyTJDetail">
    <LyTJDetail content={ref('content')} />
    <node name="content" width={600} height={660}>
      <node name="sight" y={164} width={435} height={315}>
        <Sprite />
      </node>
      <node name="bgIcon" x={-178} y={34} width={84} height={84}>
        <Sprite />
      </node>
      <node name="sIcon" x={-178} y={34} width={72} height={72}>
        <Sprite />
      </node>
      <Text name="lbName" font="title" size={size.heading} color={ink.darkTitle} y={-34} width={540} height={48} />
      <Divider y={-72} />
      <Text name="lbDesc" color={ink.dark} y={-152} width={540} height={140} />
      <TextButton name="btnOk" tid="OK" bottom={16} width={240}>
        <CloseButton />
      </TextButton>
    </node>
  </node>
);
