import { ref } from '@/engine/prefab/element';
import { Backdrop } from '@/ui/kit/scenery/backdrop';
import { LoadingBar } from '../bars/loadingBar';
import { PfLoadingBar } from '../bars/pfLoadingBar';
import { ScWx } from './scWx';

export default (
  <node name="scwx">
    <ScWx loadingBar={ref('pfWxLoadingBar', PfLoadingBar)} />
    <Backdrop scene="moonrise" />
    <LoadingBar name="pfWxLoadingBar" bottom={150} />
  </node>
);
