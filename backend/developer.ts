import type { ApprovalOrder, DriverOrder } from './driver';
import type { Fault } from './faults';
import type { createPlatform } from './platform';
import type { AccountSettings, Part, PlatformSettings } from './model/settings';
import { codesOf } from './model/codes';
import { announce, sendMessage } from './model/messages';
import type { Transfer } from './model/transfers';
import type { StaffOrder } from './staff';

/** Where a developer reads and switches a platform that runs: GET reads, POST changes, DELETE takes back. */
export const developerPath = '/__local/';

/** An event of the hub, or a message with a title and whatever else its record may have. Without a phone number it goes to everybody. */
interface Order {
  to?: string;
  method?: string;
  data?: unknown;
  title?: string;
  content?: string;
}

export async function answerDeveloper(
  platform: ReturnType<typeof createPlatform>,
  request: Request,
): Promise<Response> {
  const { documents, faults, hub, settings } = platform;
  const [topic, phone] = new URL(request.url).pathname.slice(developerPath.length).split('/');
  const body: unknown = request.method === 'POST' ? await request.json() : undefined;

  const send = ({ to, method, data, title = '', content = '', ...rest }: Order) => {
    const accountId = to && platform.accountId(to);
    if (to && !accountId) throw new Error(`No account with the phone ${to}`);
    if (method) hub.send(accountId || 'all', method, data);
    else if (accountId) sendMessage(platform, accountId, { ...rest, title, content });
    else announce(platform, { ...rest, title, content });
  };

  switch (`${request.method} ${topic}`) {
    case 'POST faults':
      faults.set(body as Fault);
      return Response.json(faults.list());
    case 'DELETE faults':
      faults.clear();
      return Response.json(faults.list());
    case 'GET faults':
      return Response.json(faults.list());
    case 'GET codes':
      return Response.json(codesOf(documents).list(({ used }) => !used));
    case 'POST messages':
      send(body as Order);
      return Response.json(body);
    case 'POST settings':
      if (phone) settings.changeAccount(phone, body as Part<AccountSettings>);
      else settings.changePlatform(body as Part<PlatformSettings>);
      return Response.json(phone ? settings.account(phone) : settings.platform());
    case 'GET settings':
      return Response.json(phone ? settings.account(phone) : settings.platform());
    case 'GET staff':
      return Response.json(platform.waiting());
    case 'POST staff':
      platform.staff(body as StaffOrder);
      return Response.json(platform.waiting());
    case 'POST driver':
      return Response.json(platform.driver(body as DriverOrder));
    case 'POST approval':
      return Response.json(platform.approval(body as ApprovalOrder));
    case 'POST transfers':
      platform.transfer(body as Transfer);
      return Response.json(body);
    default:
      return new Response('Not found', { status: 404 });
  }
}
