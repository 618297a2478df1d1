/*
 * Lays out a result dialog: a light and a ribbon, the showcase, and a panel with the caller's rows
 * above the attributes. It sets no figures. The view class of each dialog fills the nodes by name,
 * so renaming one here breaks the views that look it up.
 */
import {
  AttrList,
  Enter,
  Layout,
  Note,
  Panel,
  type PrefabChildren,
  ResultRibbon,
  Rich,
  size,
  Skeleton,
} from '@/ui/kit';
import { Showcase } from './showcase';

interface CelebrationProps {
  tid: string;
  showsGain?: boolean;
  /**
   * Adds the `tDesc` text below the attributes; a dialog whose view fills `tDesc` has to set this.
   */
  hasSkill?: boolean;
  /**
   * Rows for the top of the panel's column, above the attributes.
   */
  children?: PrefabChildren;
}

/** The layout of the dialogs for a new treasure, a breakthrough and a new star. */
export const Celebration = ({ tid, showsGain, hasSkill, children }: CelebrationProps) => (
  <node name="celebration">
    <node name="effect" y={310} opacity={130}>
      <Skeleton path="spine/fx/circle.gold" animation="chuxianshengji|xunhuanshengji" />
    </node>
    <ResultRibbon tid={tid} y={530} />
    <Showcase y={310} width={280} />
    <Panel name="bg" ground="dialog" y={50} anchorY={1} width={640}>
      <Enter delay={0.15} />
      <Layout type="column" spacingY={12} paddingTop={24} paddingBottom={28} />
      {children}
      <AttrList width={592} showsGain={showsGain} />
      {hasSkill && <Rich name="tDesc" x={-288} align="left" width={576} size={24} lineHeight={36} />}
    </Panel>
    <Note name="tip" tid="LYALERT_0" y={-560} size={size.small} />
  </node>
);
