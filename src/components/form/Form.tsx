import type { MobileDetails } from '@/core/mobile';
import type { Photo } from '@/platform/photos';
import { Checkbox } from './Checkbox';
import { ChoiceField } from './ChoiceField';
import { Counter } from './Counter';
import { DateField } from './DateField';
import { type ControlProps, type FormProps, FormRows } from './FormRows';
import { MobileField, PhoneField } from './PhoneField';
import { PhotoField } from './PhotoField';
import { RadioGroup } from './RadioGroup';
import { TextControl } from './TextForm';
import { type FieldList, resolveSetting } from './useForm';

export function Form<List extends FieldList>(props: FormProps<List>) {
  return <FormRows {...props} Control={AnyControl} />;
}

function AnyControl(props: ControlProps) {
  const { spec, value, values, set, common, submit } = props;
  switch (spec.kind) {
    case 'choice':
      return (
        <ChoiceField
          {...spec}
          {...common}
          options={resolveSetting(spec.options, values)}
          value={value as string}
          onChange={set}
        />
      );
    case 'photo':
      return (
        <PhotoField
          {...spec}
          {...common}
          busy={common.disabled}
          value={value as Photo | undefined}
          onChange={set}
        />
      );
    case 'date':
    case 'time':
      return (
        <DateField
          {...spec}
          {...common}
          mode={spec.kind}
          minimumDate={resolveSetting(spec.minimumDate, values)}
          maximumDate={resolveSetting(spec.maximumDate, values)}
          value={value as string}
          onChange={set}
        />
      );
    case 'counter':
      return (
        <Counter
          {...spec}
          {...common}
          min={resolveSetting(spec.min, values)}
          max={resolveSetting(spec.max, values)}
          value={value as number}
          onChange={set}
        />
      );
    case 'radio':
      return <RadioGroup {...spec} {...common} value={value as string} onChange={set} />;
    case 'checkbox':
      return <Checkbox {...spec} {...common} checked={Boolean(value)} onChange={set} />;
    case 'phone':
      return (
        <PhoneField
          {...spec}
          {...common}
          {...submit}
          value={value as MobileDetails}
          onChange={set}
        />
      );
    case 'mobile':
      return (
        <MobileField {...spec} {...common} {...submit} value={value as string} onChangeText={set} />
      );
    default:
      return <TextControl {...props} />;
  }
}
