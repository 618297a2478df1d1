import {
  Backdrop,
  full,
  IconButton,
  ink,
  Label,
  Layout,
  ref,
  size,
  Skeleton,
  Sprite,
  Text,
  TextButton,
  Toggle,
} from '@/ui/kit';
import { LoadingBar } from '../bars/loadingBar';
import { PfLoadingBar } from '../bars/pfLoadingBar';
import { NameInBrush } from './gameName';
import { LoginPanel } from './loginPanel';
import { ScUpdate } from './scUpdate';

export default (
  <node name="scupdate">
    <ScUpdate
      skt={ref('skt', Skeleton)}
      logoskt={ref('logoskt', Skeleton)}
      logo={ref('logo')}
      panelLoad={ref('panelLoad')}
      loadingBar={ref('panelLoad/loadingBar', PfLoadingBar)}
      uiroot={ref('uiroot')}
      panel={ref('uiroot', LoginPanel)}
    />
    <Backdrop scene="moonrise" />
    <node name="skt" y={-170}>
      <Skeleton path="spine/startup/summit" />
    </node>
    <node name="logo" top={212} safe scale={0.9}>
      <node name="logoskt">
        <Skeleton path="spine/startup/name" />
      </node>
      <NameInBrush />
    </node>
    <node name="panelLoad" {...full}>
      <LoadingBar bottom={150} />
    </node>
    {/* Hidden from the very first frame: a tap may come before anything has started. */}
    <node name="uiroot" {...full} active={false}>
      <LoginPanel
        btnLogin={ref('uiroot/btnLogin')}
        btnStart={ref('uiroot/btnStart')}
        btnServers={ref('uiroot/btnServers')}
        btnSwitch={ref('btnSwitch')}
        btnAnouncment={ref('btnAnouncment')}
        btnAgreement={ref('btnAgreement')}
        btnRepair={ref('btnRepair')}
        btnAge={ref('btnAge')}
        btnICP={ref('btnICP')}
        illustrate={ref('illustrate')}
        txt={ref('uiroot/txt', Label)}
        layoutXieYi={ref('layoutXieYi')}
        toggle={ref('toggle', Toggle)}
        btnYHXY={ref('btnYHXY')}
        btnBHZY={ref('btnBHZY')}
        lbAutoEnter={ref('lbAutoEnter', Label)}
      />
      <Text
        name="txt"
        top={16}
        left={24}
        size={size.note}
        color={ink.faint}
        align="left"
        outline={2}
        outlineColor={ink.rim}
      />
      <node name="sideButtons" top={390} right={20} width={90} height={420} safe>
        <IconButton name="btnAnouncment" icon="ui:icon-scroll-unfurled" tid="SCUPDATE_21" top={0} />
        <IconButton name="btnSwitch" icon="ui:icon-switch-weapon" tid="SCUPDATE_23" top={120} />
        <IconButton name="btnRepair" icon="ui:icon-spanner" tid="SCUPDATE_22" top={240} />
        <IconButton name="btnAgreement" icon="ui:icon-bookmarklet" tid="SCUPDATE_5" top={360} />
      </node>
      <IconButton name="btnAge" icon="ui:icon-lotus" tid="SCUPDATE_29" top={390} left={27} safe />
      <Text name="lbAutoEnter" bottom={452} size={size.small} color={ink.text} outline={2} outlineColor={ink.rim} />
      <node name="btnServers" bottom={366} width={540} height={72}>
        <Sprite frame="ui:money" />
        <Text name="lbServerName" x={-236} align="left" color={ink.text} width={300} height={44} />
        <Text
          name="change"
          tid="SCUPDATE_8"
          x={236}
          align="right"
          size={size.small}
          color={ink.gold}
          width={156}
          height={36}
        />
        <node name="imgTuiJian" left={-14} top={-14} width={44} height={44}>
          <Sprite frame="ui:mark-new" />
        </node>
      </node>
      <TextButton name="btnStart" tid="SCUPDATE_20" bottom={250} width={300} height={92} />
      <TextButton name="btnLogin" tid="SCUPDATE_43" bottom={250} width={300} height={92} />
      <node name="layoutXieYi" bottom={172} height={48}>
        <Layout spacingX={4} />
        <node name="toggle" width={48} height={48}>
          <Toggle checkMark={ref('./mark')} transition="none" />
          <node width={34} height={34}>
            <Sprite frame="ui:check" />
          </node>
          <node name="mark" width={34} height={34}>
            <Sprite frame="ui:check-on" />
          </node>
        </node>
        <Text name="accept" tid="SCUPDATE_4" size={size.small} color={ink.text} />
        <Text name="btnYHXY" tid="SCUPDATE_5" size={size.small} color={ink.gold} />
        <Text tid="SCUPDATE_6" size={size.small} color={ink.text} />
        <Text name="btnBHZY" tid="SCUPDATE_7" size={size.small} color={ink.gold} />
      </node>
      <node name="illustrate" bottom={24} width={680} height={120}>
        <Text tid="PRODUCT_INFORMATION,2" y={34} size={size.note} color={ink.faint} width={680} height={28} />
        <Text tid="PRODUCT_INFORMATION,4" y={4} size={size.note} color={ink.faint} width={680} height={28} />
        <node name="btnICP" y={-32} width={400} height={40}>
          <Text tid="PRODUCT_INFORMATION,0" size={size.note} color={ink.faint} width={400} height={28} />
        </node>
      </node>
    </node>
  </node>
);
