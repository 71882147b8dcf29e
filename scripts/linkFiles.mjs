// Writes the files by which each host confirms that our links open the apps. Android and iPhones ask the
// hosts for them, and follow links in the browser where they are missing.
import { execFileSync } from 'node:child_process';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

const root = path.join(import.meta.dirname, '..');

/** The settings of an edition, as its build reads them. */
const configOf = (id) =>
  JSON.parse(
    execFileSync(
      process.execPath,
      [path.join(root, 'node_modules/expo/bin/cli'), 'config', '--json', '--type', 'public'],
      {
        cwd: root,
        env: { ...process.env, CI: '1', EDITION: id },
        stdio: ['ignore', 'pipe', 'ignore'],
      },
    ),
  );

export function writeLinkFiles(target) {
  const file = path.resolve(root, process.env.DEPLOYMENT || 'deployment.json');
  const { appleTeamId, editions } = JSON.parse(readFileSync(file, 'utf8'));
  const hosts = {};
  for (const [id, { signingKey }] of Object.entries(editions)) {
    for (const { data } of configOf(id).android.intentFilters) {
      const [{ host }] = data;
      hosts[host] ??= { android: [], apps: [], details: [] };
      const appId = `${appleTeamId}.${id}`;
      hosts[host].apps.push(appId);
      hosts[host].details.push({
        appIDs: [appId],
        components: data.map(({ pathPrefix }) => ({ '/': `${pathPrefix}*` })),
      });
      hosts[host].android.push({
        relation: ['delegate_permission/common.handle_all_urls'],
        target: {
          namespace: 'android_app',
          package_name: id,
          sha256_cert_fingerprints: [signingKey ?? `SHA-256 of the key that signs ${id}`],
        },
      });
    }
  }
  for (const [host, { android, apps, details }] of Object.entries(hosts)) {
    const folder = path.join(target, host, '.well-known');
    mkdirSync(folder, { recursive: true });
    const write = (name, content) =>
      writeFileSync(path.join(folder, name), `${JSON.stringify(content, null, 2)}\n`);
    write('assetlinks.json', android);
    write('apple-app-site-association', { applinks: { details }, webcredentials: { apps } });
  }
  return Object.keys(hosts);
}
