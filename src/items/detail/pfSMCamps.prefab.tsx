import { CampTabs } from '@/cards/kit';

/** Filters the choices of a casket by camp. */
export default (
  <node name="pfSMCamps" width={560} height={72}>
    <CampTabs gap={8} />
  </node>
);
