import { existsSync, readFileSync } from 'node:fs';
import type { Socket } from 'socket.io';
import { loadArchive } from '@/config/archive';
import { ERoute } from '@/core/constants/serverRoutes';
import { EStatusCode } from '@/core/constants/statusCode';
import { buildContent, type Content } from '../../tools/content';

export interface TableOptions {
  /** Provides the tables. By default they are built from content/. */
  content?(): Promise<Content>;
  /** Loads the archive's tables into `gxls`. */
  load?(archive: string): void;
}

/** The game's tables, of which the realm and its clients must have the same version. */
export class Tables {
  /** Set while the tables are older than their source files. */
  private isOutdated = false;

  private constructor(
    private readonly build: () => Promise<Content>,
    private readonly load: (archive: string) => void,
    private content: Content,
  ) {
    load(content.archive);
  }

  static async open(options: TableOptions): Promise<Tables> {
    const { content = buildContent, load = (archive) => loadArchive(readFileSync(archive)) } = options;
    return new Tables(content, load, await content());
  }

  /** The digest of the archive that clients must load. */
  get digest(): string {
    return this.content.digest;
  }

  /**
   * Reloads the tables if their source files have changed, and returns whether it did. If a file no longer loads, the
   * earlier tables stay, since people are playing.
   */
  async refresh(): Promise<boolean> {
    const content = await this.build();
    const earlier = this.content;
    const isBroken = !!content.leftOut?.some((file) => !earlier.leftOut?.includes(file)) && existsSync(earlier.archive);
    if (isBroken && !this.isOutdated)
      console.warn('The realm goes on with its earlier tables until these files load again.');
    this.isOutdated = isBroken;
    if (isBroken || content.digest === earlier.digest) return false;
    this.load(content.archive);
    this.content = content;
    return true;
  }

  /** Asks a page that has other tables to log in again. It would show prices and rewards that no longer hold. */
  check(socket: Socket): void {
    const { tables } = socket.handshake.query;
    if (!tables || tables === this.digest) return;
    socket.emit('message', { route: ERoute.NOTIFY_SYS, data: { code: EStatusCode.VERSION_UPDATE } });
  }
}
