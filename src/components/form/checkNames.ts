import type { FormScope } from './compileForm';

/** "this.authData…", "!PayStore.isOpen…" */
const PATH = /^!?(this|[A-Z]\w+)\.([A-Za-z_]\w*)/;
/** These hold names of fields and keys of texts, which look like paths. */
const NO_PATHS = new Set(['name', 'serverName', 'translation']);

/** Throws for a root, or a member of a root, that a configuration names and that doesn't exist. */
export function checkNames(json: unknown, scope: FormScope): void {
  if (typeof json === 'object' && json !== null) {
    for (const [key, value] of Object.entries(json)) if (!NO_PATHS.has(key)) checkNames(value, scope);
    return;
  }
  const [, root, member] = (typeof json === 'string' && PATH.exec(json)) || [];
  if (!root || !member) return;
  const owner = root === 'this' ? scope.rootObj : scope.roots[root];
  if (!owner) throw new Error(`A form names "${json}", but has no root ${root}.`);
  if (!(member in owner)) throw new Error(`A form names "${json}", but ${root} has no ${member}.`);
}
