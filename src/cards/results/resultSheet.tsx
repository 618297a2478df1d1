import { Layout, Note, type PrefabChildren, ResultRibbon, Skeleton, Sprite } from '@/ui/kit';

/** The look of a result: a band that grows with its rows, below a ribbon ("title") with light behind it. */
export const ResultSheet = ({ children }: { children: PrefabChildren }) => (
  <node name="sheet" width={720}>
    <Layout type="column" />
    <node name="head" width={720} height={42} priority={1}>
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

export const ResultLight = ({ y }: { y: number }) => (
  <node name="light" y={y}>
    <Skeleton path="spine/fx/aura.gold" animation="xunhuan" />
  </node>
);
