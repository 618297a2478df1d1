import { Layout, Note, type Place, type PrefabChildren, ResultRibbon, Skeleton, Sprite, Veil } from '@/ui/kit';

interface ResultSheetProps extends Place {
  /** Stands behind the ribbon, with its feet at the origin. */
  hero?: PrefabChildren;
  children: PrefabChildren;
}

/** The look of a result: a band that grows with its rows, below a ribbon ("title") with light behind it. */
export const ResultSheet = ({ hero, children, ...place }: ResultSheetProps) => (
  <node name="sheet" width={720} {...place}>
    <Layout type="column" />
    <node name="head" width={720} height={42} priority={1}>
      {hero}
      <ResultRibbon y={-14} />
    </node>
    <node name="bgTF" width={720}>
      <Sprite frame="ui:tip-band" />
      <Layout type="column" spacingY={18} paddingTop={64} paddingBottom={40} />
      {children}
    </node>
    <node width={720} height={72}>
      <Note tid="LYALERT_0" />
    </node>
  </node>
);

/** Darkens the screen and puts light behind the ribbon. */
export const ResultLight = ({ y }: { y: number }) => (
  <>
    <Veil />
    <node name="light" y={y}>
      <Skeleton path="spine/fx/aura.gold" animation="xunhuan" />
    </node>
  </>
);
