/**
 * The version check is sent before the step that waits for it, so that the tables that it names can be fetched ahead, while
 * the login screen is first drawn.
 */
import { sdk } from '@/sdk/sdk';
import { SdkHosted } from '@/sdk/sdkHosted';
import { appDownloader } from '../packages/appDownloader';
import { prefetchGame } from './prefetch';
import { requestVersion, type VersionAnswer } from './versionCheck';

/** Milliseconds after which an answer is out of date. A page can stand for hours without a connection, or in the background. */
const VALID_TIME = 600_000;

let early: { answer: Promise<VersionAnswer>; sentAt: number } | undefined;

export function prefetchVersion(): void {
  // A host may need some time to say on which channel the game runs, and the request names it.
  if (early || appDownloader() || sdk instanceof SdkHosted) return;
  early = { answer: request(), sentAt: Date.now() };
  void early.answer.then(({ reply }) => {
    // By the time of the login screen, the connection may be back.
    if (!reply?.versionUrl) early = undefined;
  });
}

/** Returns the early answer, only once. If there is none, or an old one, it requests another. */
export function takeVersion(): Promise<VersionAnswer> {
  const taken = early;
  early = undefined;
  return taken && Date.now() - taken.sentAt < VALID_TIME ? taken.answer : request();
}

async function request(): Promise<VersionAnswer> {
  const answer = await requestVersion();
  // Any earlier, the files would hold up the answer on a slow line. In an app, an update may be about to replace them.
  if (answer.reply?.versionUrl && !appDownloader()) void prefetchGame(answer.reply.versionUrl);
  return answer;
}
