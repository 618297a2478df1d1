import { ELanguageType } from '@/core/text/textTables';
import { config } from '@/core/start/config';
import { env } from '@/core/start/env';

export enum EAgreementPage {
  Service,
  Privacy,
}

const paths = ['/orv/qp_fw', '/orv/qp_ys'];

/** Where the texts lie: on the game's own server, unless the build names another. */
const host = (): string => import.meta.env?.VITE_CONTENT_HOST ?? config.HOST;

/** A page's address. The main language has the plain name, others their code in it. */
export const agreementUrl = (page: EAgreementPage): string =>
  `${host()}${paths[page]}${env.gutil_code === ELanguageType.ZH ? '' : `.${env.gutil_code}`}.txt`;

/** The lines of a page. */
export async function loadAgreement(page: EAgreementPage): Promise<string[]> {
  const reply = await fetch(agreementUrl(page));
  // Some servers answer with a page of their own when there is no such file.
  if (!reply.ok || reply.headers.get('content-type')?.includes('html'))
    throw new Error(`${reply.status} for the agreement`);
  const lines = (await reply.text()).split(/\r?\n/);
  // A line break at the end begins no further line.
  return lines.at(-1) === '' ? lines.slice(0, -1) : lines;
}
