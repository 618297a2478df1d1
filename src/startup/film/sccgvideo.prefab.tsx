import { BlockInput, full, ref, Sprite, TextButton } from '@/ui/kit';
import { VideoPlayer } from '@/engine/video/videoPlayer';
import { LoadingBar } from '../bars/loadingBar';
import { PfLoadingBar } from '../bars/pfLoadingBar';
import lyCreateUserForVideo from '../create/lyCreateUserForVideo.prefab';
import { ScCgVideo } from './scCgVideo';

const film = (
  <node name="cg" {...full}>
    <VideoPlayer film="spine/film/opening" />
    <BlockInput />
  </node>
);

export default (
  <node name="sccgvideo">
    <ScCgVideo
      loadingBar={ref('loadingBar', PfLoadingBar)}
      btnEnd={ref('btnEnd')}
      uiroot={ref('uiroot')}
      lyCreateUserForVideo={lyCreateUserForVideo}
      cg={film}
    />
    <node name="night" {...full}>
      <Sprite frame="ui:white" color="#0d1513" />
    </node>
    <node name="uiroot" {...full} />
    <TextButton name="btnEnd" active={false} tid="SCCGVIDEO_0" metal="plain" small top={40} right={24} safe />
    <LoadingBar bottom={150} />
  </node>
);
