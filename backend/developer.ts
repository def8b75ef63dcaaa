import type { Fault } from './faults';
import type { createPlatform } from './platform';
import { codesOf } from './subjects/codes';

/** What a developer reads and switches while the platform runs. */
export const developerPath = '/__local/';

/** `GET` reads, `POST` with a JSON body changes, `DELETE` takes back. */
export async function answerDeveloper(
  { documents, faults, hub, settings, accountId }: ReturnType<typeof createPlatform>,
  request: Request,
): Promise<Response> {
  const [topic, phone] = new URL(request.url).pathname.slice(developerPath.length).split('/');
  const body = request.method === 'POST' ? await request.json() : undefined;
  switch (`${request.method} ${topic}`) {
    case 'GET faults':
      return Response.json(faults.list());
    case 'POST faults':
      faults.set(body as Fault);
      return Response.json(faults.list());
    case 'DELETE faults':
      faults.clear();
      return Response.json([]);
    case 'GET codes':
      return Response.json(codesOf(documents).list(({ used }) => !used));
    case 'POST messages': {
      const { to = 'all', method, data } = body as { to?: string; method: string; data?: unknown };
      hub.send(accountId(to) ?? to, method, data);
      return Response.json({ to, method, data });
    }
    case 'GET settings':
      return Response.json(phone ? settings.account(phone) : settings.platform());
    case 'POST settings':
      if (phone) settings.changeAccount(phone, body);
      else settings.changePlatform(body);
      return Response.json(phone ? settings.account(phone) : settings.platform());
    default:
      return new Response('Not found', { status: 404 });
  }
}
