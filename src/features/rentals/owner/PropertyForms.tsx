import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { Form } from '@/components/form/Form';
import { useForm, type ValidatedValues } from '@/components/form/useForm';
import type { PictureName } from '@/core/images';
import { selectSessionCredentials } from '@/core/session';
import { type MapCamera, type Point, regionAround, toPoint } from '@/platform/maps/map';
import { getPosition, requestLocationPermission } from '@/platform/maps/position';
import type { Suggestion } from '@/shared/places/lookups';
import { PlaceMap } from '@/shared/places/PlaceMap';
import { PlaceSearch } from '@/shared/places/PlaceSearch';
import { SectionHeading } from '@/shared/stays/CardCarousel';
import { mapFrame, pin } from '../PropertyPages';
import { requests } from '../requests';
import { amenitiesText, amenityValuesOf, propertyTypes } from '../rules';
import type { RentalViewProps } from '../viewProps';
import { OwnerForm, photoField, useAddRecord, useEditRecord } from './OwnerForm';

const checkbox = <Key extends string>(key: Key, label: string) =>
  ({ key, label, kind: 'checkbox', required: false }) as const;

const propertyFields = (options: readonly string[], icon: PictureName) =>
  [
    { key: 'type', label: 'Type', placeholder: 'Select Type', kind: 'choice', options, icon },
    { key: 'name', label: 'Property Name', icon },
    { key: 'location', label: 'Location', icon },
    { key: 'landmark', label: 'Landmark', icon, required: false },
    [checkbox('heater', 'Heater/Aircon'), checkbox('breakfast', 'Free Breakfast')],
    [checkbox('mountain', 'Mountain Scenary'), checkbox('parking', 'Free Parking')],
    [checkbox('tv', 'TV'), checkbox('wifi', 'WI-FI')],
  ] as const;

const recordOf = (values: ValidatedValues<ReturnType<typeof propertyFields>>, owner: string) => ({
  property_location: values.location,
  regcode_owner: owner,
  property_type: values.type,
  property_name: values.name,
  property_landmark: values.landmark,
  property_ratings: '0',
  amenities: amenitiesText(values),
});

const below = {
  photo: <SectionHeading key="details" title="Details" />,
  landmark: <SectionHeading key="amenities" title="What to look forward to" />,
};

const manila = { latitude: 14.5995, longitude: 120.9842 };
const reason = {
  title: 'Location Permission',
  message: 'We use your location to show the map of your area.',
};

export function AddProperty({ showView }: RentalViewProps) {
  const { regcode } = useSelector(selectSessionCredentials);
  const form = useForm([photoField, ...propertyFields(propertyTypes, 'cityblue')]);
  const add = useAddRecord(requests.AddHotelProperty, 'Property successfully added!', () =>
    showView('ownProperties'),
  );
  const [locationText, setLocationText] = useState('');
  const [position, setPosition] = useState<Point>();
  const [chosenPoint, setChosenPoint] = useState<Point>();
  const pendingPlace = useRef<Suggestion>(undefined);
  const point = chosenPoint ?? position ?? manila;
  const camera = useRef<MapCamera>(null);

  useEffect(() => {
    requestLocationPermission(reason).then(async (granted) => {
      if (granted) setPosition((await getPosition({ timeout: 15_000, maximumAge: 10_000 })).point);
    });
  }, []);
  useEffect(() => void camera.current?.moveTo(point), [point]);

  const save = () =>
    form.submit((values) =>
      add({ photo: values.photo.uri, record: { ...recordOf(values, regcode), ...toPoint(point) } }),
    );

  return (
    <OwnerForm busy={form.busy} onSave={save}>
      <Form form={form} only={['photo', 'type', 'name']} below={below} />
      <SectionHeading title="Locations Landmark" />
      <PlaceMap
        region={regionAround(point, 0.00722, 0.0151)}
        markers={[
          {
            key: 'property',
            point,
            element: pin,
            title: 'Drag to move',
            onDragEnd(dropped) {
              pendingPlace.current = undefined;
              setChosenPoint(dropped);
            },
          },
        ]}
        camera={camera}
        height={220}
        style={mapFrame}
      />
      <PlaceSearch
        label="Location"
        value={locationText}
        pendingPlace={pendingPlace}
        error={form.errors.location}
        onChangeText={(text) => {
          setLocationText(text);
          form.set({ location: '' });
        }}
        onChoose={(place) => {
          setChosenPoint(place.point);
          form.set({ location: place.terms.slice(0, 2).join(' ') || place.description });
        }}
      />
      <Form
        form={form}
        only={['landmark', 'heater', 'breakfast', 'mountain', 'parking', 'tv', 'wifi']}
        below={below}
      />
    </OwnerForm>
  );
}

export function EditProperty(props: RentalViewProps) {
  const { property } = props;
  const { id, property_image } = property;
  const { regcode } = useSelector(selectSessionCredentials);
  const form = useForm(
    [
      { ...photoField, required: false, current: property_image },
      ...propertyFields(['Hotel'], 'booking'),
    ],
    {
      type: property.property_type,
      name: property.property_name,
      location: property.property_location,
      landmark: property.property_landmark,
      ...amenityValuesOf(property),
    },
  );
  const edit = useEditRecord(requests.EditHotelProperty, 'property', props);

  const save = () =>
    form.submit((values) =>
      edit({
        photo: values.photo?.uri,
        record: { id, ...recordOf(values, regcode), property_image },
      }),
    );

  return (
    <OwnerForm busy={form.busy} onSave={save}>
      <Form
        form={form}
        below={{ ...below, name: <SectionHeading key="place" title="Locations & Landmark" /> }}
      />
    </OwnerForm>
  );
}
