import { Backdrop } from '@/ui/kit/backdrop';
import { Title } from '@/ui/kit/text';

/** Stands in for the main scene until there is one: delete this file then. */
export default (
  <node name="scmain">
    <Backdrop scene="night" />
    <Title name="scMain" text="scMain" />
  </node>
);
