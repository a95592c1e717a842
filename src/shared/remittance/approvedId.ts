import { useEffect } from 'react';
import { findOption, type Option } from '@/components/form/option';
import { recordsIn } from '@/core/api/recordsIn';
import { utcMidnight } from '@/core/dates';
import { useQuery, useRequest } from '@/core/requests/useRequest';
import type { Photo } from '@/platform/photos';
import type { RemittanceClient } from './clients';
import { idTypeOptions } from './idFields';
import { type ApprovedId, type IdHolder, type IdService, remittanceIdRequests } from './idServices';
import type { IdType } from './ids';

export const toIdHolder = ({ fname, lname, mname = '', bdate }: RemittanceClient): IdHolder => ({
  fname,
  lname,
  mname,
  birthdate: bdate,
});

export type ApprovedIdOption = ApprovedId & { name: string; detail?: string };

/**
 * The IDs that the server has for the holder, as options of a choice. Without a holder, nothing is
 * fetched. Disable buttons that need the IDs while `busy`.
 */
export function useApprovedIds(
  service: IdService,
  holder: IdHolder | undefined,
  { refetchOnFocus }: { refetchOnFocus?: boolean } = {},
) {
  const { reply, ...list } = useQuery(service.ids, { body: holder, refetchOnFocus });
  const ids = recordsIn(reply?.T_DATA);
  // Add the ID's number, because a person may have two IDs of the same type.
  const options = ids.map(
    (id): ApprovedIdOption => ({ ...id, name: id.description ?? '', detail: id.number ?? '' }),
  );
  return { ...list, options };
}

export function useClearIfUnavailable(
  chosen: Option | undefined,
  options: readonly Option[],
  clear: () => void,
) {
  const isGone = chosen !== undefined && !findOption(options, chosen);
  useEffect(() => {
    if (isGone) clear();
  }, [isGone, clear]);
}

/** The values of a form with `idFields`. */
type NewId = { idType: IdType; idNumber: string; expiry: string; photo: Photo };

/**
 * `register` returns undefined if it fails, after it has shown the error. To register the ID with
 * another request, first upload its photo with `storePhoto`.
 */
export function useNewId(service: IdService) {
  const { reply, ...list } = useQuery(service.types);
  const upload = useRequest(remittanceIdRequests.uploadRemittanceImage);
  const add = useRequest(service.register);

  /** Uploads the photo and returns the fields that identify it in a registration. */
  async function storePhoto({ uri }: Photo) {
    const stored = await upload.send({ uri });
    return stored && service.picture(stored.data);
  }

  /** Fields in `more` override the others. */
  async function register(
    holder: IdHolder,
    id: NewId,
    more: { transtype: string } & Record<string, unknown>,
  ) {
    const picture = await storePhoto(id.photo);
    if (!picture) return;
    return add.send({
      ...holder,
      idnumber: id.idNumber,
      idtype: id.idType.id,
      expiry: utcMidnight(id.expiry),
      ...picture,
      ...more,
    });
  }

  return { types: { ...list, options: idTypeOptions(reply?.T_DATA) }, register, storePhoto };
}
