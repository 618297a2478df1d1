import { idsOf } from '../../../ids';

const templateId = idsOf('templateActivities');

/** The godcard's part of the ids that the template activities share. */
export const id = (offset: number): number => templateId(30_000 + offset);

/** The activity. */
export const GODCARD = 301;
export const LINK = 3115;

/** The god of the turn, whom the event lends: Zhujiu, who opens his eyes and it is day. */
export const GOD = 4201;
