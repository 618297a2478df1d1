const PLAIN_ROUTES = [
  'activity.activityHandler.getActivity',
  'activity.activityHandler.getActivityInfo',
  'activity.activityHandler.getNormalActivityInfo',
  'activity.templateHandler.getTemplateActivity',
  'main.friendHandler.getFriendList',
  'main.friendHandler.searchFriend',
  'main.friendHandler.applyForFriend',
  'main.friendHandler.handleShenQing',
  'main.friendHandler.giveLove',
  'main.friendHandler.receiveLove',
  'main.friendHandler.receiveAndGive',
  'main.friendHandler.deleteFriend',
  'main.friendHandler.addToBlack',
  'main.friendHandler.deleteBlack',
  'world.worldHandler.offlineReward',
  'world.worldHandler.getSkillRandomEvent',
  'world.worldHandler.getSkillScore',
] as const;

/** Routes without message classes: requests and replies travel as plain records. */
export const isPlainRoute = (route: string): boolean => PLAIN_ROUTES.some((plain) => plain === route);

type PlainRoutes = Record<(typeof PLAIN_ROUTES)[number], { request: object; response: object }>;

// The system that uses one of these routes narrows its records with an entry of its own in `Routes`.
declare module '@/core/events/reply' {
  interface Routes extends PlainRoutes {}
}
