import { expect, it, vi } from 'vitest';
import { enter, open, wait } from '#play';
import { EAgreementPage } from './agreementPages';

it('shows a page that has loaded while the other one is still on its way', async () => {
  await enter('rich');
  const answer = (text: string) => ({ ok: true, headers: new Headers(), text: async () => text }) as Response;
  let arrive = () => {};
  vi.spyOn(globalThis, 'fetch').mockImplementation((url) =>
    String(url).includes('qp_ys')
      ? new Promise((done) => (arrive = () => done(answer('Your data'))))
      : Promise.resolve(answer('Be kind')),
  );
  const agreement = await open('lyAgreement', EAgreementPage.Service);
  await agreement.tap('btnPrivacy');
  expect(agreement.has('wait')).toBe(true);
  await agreement.tap('btnService');
  expect([agreement.has('wait'), agreement.text.includes('Be kind')]).toEqual([false, true]);
  arrive();
  await wait(1);
  expect(agreement.text).toContain('Be kind');
  await agreement.tap('btnPrivacy');
  expect([agreement.has('wait'), agreement.text.includes('Your data')]).toEqual([false, true]);
});
