import { ref } from '@/engine/prefab/element';
import { Backdrop } from '@/ui/kit/scenery/backdrop';
import { TextButton } from '@/ui/kit/buttons/button';
import { LoadingBar } from '../bars/loadingBar';
import { PfLoadingBar } from '../bars/pfLoadingBar';
import { ScHuawei } from './scHuawei';

export default (
  <node name="schuawei">
    <ScHuawei loadingBar={ref('pfHuaWeiLoadingBar', PfLoadingBar)} btnGo={ref('btnGo')} />
    <Backdrop scene="moonrise" />
    <LoadingBar name="pfHuaWeiLoadingBar" bottom={150} />
    {/* In the one language of this host: there are no texts yet. */}
    <TextButton name="btnGo" text="开始游戏" bottom={260} width={300} height={92} />
  </node>
);
