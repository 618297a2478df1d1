import { TapScreen } from '@/ui/kit';
import { LyActivities } from './lyActivities';

/** The hub of the activities. One page serves both tabs, and brings its own title. */
export default (
  <TapScreen
    name="lyActivities"
    layer={LyActivities}
    scene="activities"
    title={false}
    pages={[
      {
        layerName: 'pfActivitiesDaily',
        tid: 'LYACTIVITIES_0',
        btnSpf: ['ui:icon-asian-lantern'],
        redKey: 'lyDFMain_lyActivities_pfActivitiesFuYuan',
      },
      {
        layerName: 'pfActivitiesDaily',
        tid: 'LYACTIVITIES_1',
        btnSpf: ['ui:icon-sun'],
        redKey: 'lyDFMain_lyActivities_pfActivitiesDaily',
      },
    ]}
  />
);
