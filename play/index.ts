/** `import { enter, open } from '#play'` plays the client under Node.js against a real realm; see README.md. */
export { arrange, closeAll, cutConnection, enter, join, me, realm, relogin, skip, whileDelayed } from './session';
export { finishBattle, startBattle } from './battles';
export { hasDot } from './dots';
export type { Guest } from './guest';
export { loseNextReply, loseNextRequest, refuseNext, requestsTo, swallowNextReply } from './line';
export { takeProblems } from './log';
export { counted } from './points';
export { alert, isOpen, layer, open, screen, takeTips, tapOutside } from './screens';
export type { TourNotes } from './tour/notes';
export { until, wait } from './time';
export type { View } from './view';
export { skipGuides } from './skipGuides';
export { startAtLevel } from './startAtLevel';
export { guideOffer } from './guides';
