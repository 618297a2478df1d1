import { EEffectAudioSource } from '@/ui/controls/effects/eEffectAudioSource';
import { Backdrop, Enter, full, Glow, IconButton, ink, Layout, Note, type Place, Sprite, Title } from '@/ui/kit';

/** The scene of a result layer. A tap on "tapArea" closes a layer that has no buttons. */
export const ResultScene = ({ scene }: { scene: string }) => (
  <node name="bg" {...full}>
    <Backdrop scene={scene} />
    <node name="tapArea" {...full} />
  </node>
);

/** Holds the panel. Its note shows when the panel could not be loaded. */
export const PanelHolder = () => (
  <node name="bottomNode" y={-350}>
    <Note name="noPanel" tid="LYFIGHTSUCCESS_7" active={false} />
  </node>
);

/** The verdict in brush script on a stroke of ink, with its jingle; the battle's music is silent meanwhile. */
export const ResultBanner = ({ tid, isWin, ...place }: Place & { tid: string; isWin: boolean }) => (
  <node name="effect_icon" {...place}>
    <EEffectAudioSource clip={isWin ? 'audio/victory' : 'audio/defeat'} />
    <Enter from="pop" />
    <Glow color={isWin ? '#ffcf7a' : '#7f9ec4'} width={760} height={360} />
    <node width={680} height={190} x={24} y={-6}>
      <Sprite frame={isWin ? 'ui:ink-stroke-red' : 'ui:ink-stroke'} />
    </node>
    <Title
      name="verdict"
      tid={tid}
      size={112}
      width={520}
      height={150}
      color={isWin ? '#ffe9b0' : '#c9d6e4'}
      outline={3}
      outlineColor={isWin ? '#4a160e' : ink.rim}
    />
  </node>
);

/** The column of round buttons at the right edge. */
export const SideButtons = ({ replay = false, ...place }: Place & { replay?: boolean }) => (
  <node name="panel_right" x={296} width={80} {...place}>
    <Layout type="column" spacingY={52} />
    <IconButton name="btnRank" icon="ui:icon-histogram" tid="LYFIGHTSUCCESS_STATISTICS" />
    {replay && <IconButton name="btnReplay" icon="ui:icon-backward-time" tid="LYFIGHTSUCCESS_REPLAY" />}
  </node>
);
