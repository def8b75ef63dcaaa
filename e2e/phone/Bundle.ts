import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { join } from 'node:path';
import { Script } from 'node:vm';
import type { System } from './devices';

const read = new Map<string, Bundle>();

/** The script of one system, compiled once for all phones of a process. */
export class Bundle {
  readonly script: Script;
  private readonly code: string;
  private map: SourceMap | undefined;

  /** What `buildForNode` of scripts/tools.mjs has left. */
  static of(system: System, build = 'dist/phone-scripts'): Bundle {
    const folder = join(build, '_expo/static/js', system);
    const name = existsSync(folder) && readdirSync(folder).find((file) => file.endsWith('.js'));
    if (!name) throw new Error(`No script in ${folder}: see e2e/phone/README.md.`);
    const bundle = read.get(folder) ?? new Bundle(join(folder, name));
    read.set(folder, bundle);
    return bundle;
  }

  private constructor(private readonly path: string) {
    this.code = readFileSync(path, 'utf8');
    this.script = new Script(this.code, { filename: 'bundle' });
  }

  /** The stack of an error, with the files and lines that it was written in. */
  inSources(stack: string): string {
    return stack.replace(/bundle:(\d+):(\d+)/g, (place, line, column) => this.sourceAt(line - 1, column - 1) ?? place);
  }

  /** The file of each module, in the order in which the bundle defines them. Pictures and tables have none. */
  files(): (string | undefined)[] {
    const lines = this.code.split('\n');
    const starts = lines.flatMap((line, index) => (line.startsWith('__d(') ? [index] : []));
    return starts.map((start, index) => {
      const last = this.sourceAt((starts[index + 1] ?? lines.length) - 1, 0);
      return last === this.sourceAt(start - 1, Infinity) ? undefined : last?.replace(/:\d+$/, '');
    });
  }

  private sourceAt(line: number, column: number) {
    this.map ??= new SourceMap(JSON.parse(readFileSync(`${this.path}.map`, 'utf8')));
    const entry = this.map.findEntry(line, column);
    if (!('originalSource' in entry) || !entry.originalSource) return undefined;
    return `${entry.originalSource.replace(/^\//, '')}:${entry.originalLine + 1}`;
  }
}
