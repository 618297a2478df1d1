import '../realmApart';
import { expect, it } from 'vitest';

const { interruptOn } = await import('./interrupt');

// `npm run interruptions` does this on all layers.
it.each(['lyMail', 'lySQUpstar', 'lyDFGuanShenTai'])(
  '%s ends the same way after a lost reply or request',
  { timeout: 300_000 },
  async (name) => {
    const { routes, findings } = await interruptOn(name);
    expect(routes).not.toEqual([]);
    expect(findings).toEqual([]);
  },
);
