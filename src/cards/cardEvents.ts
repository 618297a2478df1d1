/** What the card system tells, and card screens tell each other. */
export const SMCardEvent = {
  /** With the unique ids of the cards that are gone. */
  COMM_DELCARD: 'card-deleted',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    [SMCardEvent.COMM_DELCARD]: string[];
  }
}
