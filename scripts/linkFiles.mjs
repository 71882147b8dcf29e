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

export const readDeployment = () =>
  JSON.parse(readFileSync(path.resolve(root, process.env.DEPLOYMENT || 'deployment.json'), 'utf8'));

export function writeLinkFiles(target) {
  const { appleTeamId, editions } = readDeployment();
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
      // Google Play makes it at the first upload.
      if (!signingKey) continue;
      hosts[host].android.push({
        relation: ['delegate_permission/common.handle_all_urls'],
        target: {
          namespace: 'android_app',
          package_name: id,
          sha256_cert_fingerprints: [signingKey],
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
  const missing = Object.keys(editions).filter((id) => !editions[id].signingKey);
  if (missing.length > 0) {
    console.log(`Without a signingKey, by which Android trusts their links: ${missing.join(', ')}`);
  }
  return Object.keys(hosts);
}
