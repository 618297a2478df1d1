import { IconButton, ink, Label, ref, size, Text } from '@/ui/kit';
import { PfDownloadSubPackage } from './pfDownloadSubPackage';

export default (
  <node name="pfDownloadSubPackage" width={120} height={110}>
    <PfDownloadSubPackage lbProgress={ref('lbProgress', Label)} />
    <IconButton icon="ui:icon-cloud-download" top={0} />
    <Text name="lbProgress" bottom={0} size={size.small} width={120} height={30} outline={2} outlineColor={ink.rim} />
  </node>
);
