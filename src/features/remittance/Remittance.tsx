import { TileMenu } from '@/components/menu/TileMenu';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useQuery } from '@/core/requests/useRequest';
import { RemittanceServices } from '@/core/serviceCatalogue';
import { PartnerGrid } from './international/Partners';
import { requests } from './international/requests';

export function Remittance() {
  // Show no error if the international partners fail to load: the rest of the menu works without
  // them.
  const { reply, busy } = useQuery(requests.SearchPartnersInternational, { silent: true });
  return (
    <ScreenLayout busy={busy}>
      <TileMenu entries={RemittanceServices} />
      {reply ? <PartnerGrid partners={reply.data} /> : null}
    </ScreenLayout>
  );
}
