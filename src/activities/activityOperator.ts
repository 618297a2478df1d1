import { EventProtoContract } from '@/core/events/eventProtoContract';
import type { EActivityType } from './activityTypes';

/** Holds the state of one activity type and handles its routes. */
export abstract class IActivityOperator extends EventProtoContract {
  /** Forgets the previous player. */
  abstract clear(): void;
}

export interface TypeOperator extends IActivityOperator {
  readonly type: EActivityType;
  /** Takes the data of the whole type, and returns whether it had a use for it. */
  setData(typeData: object): boolean;
}

/** The operators of the listed activity types. Each adds itself when its module loads. */
export const activityOperators: TypeOperator[] = [];
