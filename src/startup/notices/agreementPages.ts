import { ELanguageType } from '@/core/text/textTables';
import { config } from '@/core/start/config';
import { env } from '@/core/start/env';

export enum EAgreementPage {
  Service,
  Privacy,
}

const paths = ['/orv/qp_fw', '/orv/qp_ys'];

/** The address above the agreement pages. By default it is the game's server or, if that also serves the page, the page's folder. */
const host = (): string =>
  import.meta.env?.VITE_CONTENT_HOST || (config.HOST === globalThis.location?.origin ? '.' : config.HOST);

/** A page's URL. Languages other than Chinese have their code in the file name. */
export const agreementUrl = (page: EAgreementPage): string =>
  `${host()}${paths[page]}${env.gutil_code === ELanguageType.ZH ? '' : `.${env.gutil_code}`}.txt`;

/** Downloads a page and splits it into lines. */
export async function loadAgreement(page: EAgreementPage): Promise<string[]> {
  // These files keep their names, so a browser may still hold the text of an earlier version.
  const reply = await fetch(agreementUrl(page), { cache: 'no-cache' });
  // Some servers answer a missing file with an HTML page.
  if (!reply.ok || reply.headers.get('content-type')?.includes('html'))
    throw new Error(`${reply.status} for the agreement`);
  const lines = (await reply.text()).split(/\r?\n/);
  // Drop the empty line after a trailing line break.
  return lines.at(-1) === '' ? lines.slice(0, -1) : lines;
}
