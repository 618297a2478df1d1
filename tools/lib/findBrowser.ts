/** Finds or installs a browser in a process of its own, so that others needn't wait. */
import { browserPath } from './browser';

browserPath();
