import type { EventsOf } from '@/core/events/gameEvents';
import type { ResponseOf } from '@/core/events/reply';

export const YFDZProto = {
  SELECT_SKILLS: 'activity.yfdzHandler.selectSkills',
  CUSTOMIZE_YUFU: 'activity.yfdzHandler.customizeYuFu',
} as const;

/** Raised with the replies' data. */
export const YFDZEvent = {
  SELECT_SKILLS: 'activity-yfdzHandler-selectSkills',
  CUSTOMIZE_YUFU: 'activity-yfdzHandler-customizeYuFu',
} as const;

/** Raised when the ever tree's record has arrived. */
export const CustomizeEvent = { READY: 'activity.yfdzHandler.ready' } as const;

/** Raised by the two choosers once the server has the choice. */
export const CustomizeChoice = {
  FESTIVAL_ACTIVITY_SELECT_ATTR: 'festival-activity-select-attr',
  FESTIVAL_ACTIVITY_SELECT_SKILL: 'festival-activity-select-skill',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof CustomizeEvent> {
    [CustomizeChoice.FESTIVAL_ACTIVITY_SELECT_ATTR]: { attrId: number; index: number };
    [CustomizeChoice.FESTIVAL_ACTIVITY_SELECT_SKILL]: { skillList: { id: number }[]; index: number };
    [YFDZEvent.SELECT_SKILLS]: ResponseOf<typeof YFDZProto.SELECT_SKILLS>;
    [YFDZEvent.CUSTOMIZE_YUFU]: ResponseOf<typeof YFDZProto.CUSTOMIZE_YUFU>;
  }
}
